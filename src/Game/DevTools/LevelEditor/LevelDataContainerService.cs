namespace Pelorin.LevelEditor;

public sealed class LevelDataContainerService : Component, IService;
