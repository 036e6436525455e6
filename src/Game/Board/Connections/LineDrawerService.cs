namespace Pelorin.BubbleMinigame;

public sealed class LineDrawerService : Component, IService;
