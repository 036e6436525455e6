namespace Pelorin.LevelEditor;

public sealed class BubbleSpecificConfigService : Component, IService;
