namespace Pelorin.LevelEditor;

public sealed class LevelMetaDataService : Component, IService;
