namespace Pelorin.BubbleMinigame;

public sealed class BubbleFadeService : Component, IService;
