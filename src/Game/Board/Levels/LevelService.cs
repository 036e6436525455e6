namespace Pelorin.BubbleMinigame;

public sealed class LevelService : Component, IService;
