namespace Pelorin.LevelEditor;

public sealed class GeneratorConfigService : Component, IService;
