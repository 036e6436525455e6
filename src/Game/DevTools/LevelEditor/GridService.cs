namespace Pelorin.LevelEditor;

public sealed class GridService : Component, IService;
