namespace Pelorin.LevelEditor;

public sealed class ObjectiveCreatorService : Component, IService;
