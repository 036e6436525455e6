namespace Pelorin.BubbleMinigame;

public sealed class LevelConfigService : Component, IService;
