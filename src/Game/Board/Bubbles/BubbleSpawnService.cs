namespace Pelorin.BubbleMinigame;

public sealed class BubbleSpawnService : Component, IService;
