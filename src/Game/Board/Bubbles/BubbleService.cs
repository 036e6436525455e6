namespace Pelorin.BubbleMinigame;

public sealed class BubbleService : Component, IService;
