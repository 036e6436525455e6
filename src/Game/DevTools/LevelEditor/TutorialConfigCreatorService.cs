namespace Pelorin.LevelEditor;

public sealed class TutorialConfigCreatorService : Component, IService;
