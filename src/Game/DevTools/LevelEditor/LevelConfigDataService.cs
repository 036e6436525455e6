namespace Pelorin.LevelEditor;

public sealed class LevelConfigDataService : Component, IService;
