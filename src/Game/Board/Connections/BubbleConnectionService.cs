namespace Pelorin.BubbleMinigame;

public sealed class BubbleConnectionService : Component, IService;
