namespace Pelorin.BubbleMinigame;

public sealed class FlowerShelfService : Component, IService;
