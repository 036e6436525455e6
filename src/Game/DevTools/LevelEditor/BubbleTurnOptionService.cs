namespace Pelorin.LevelEditor;

public sealed class BubbleTurnOptionService : Component, IService;
