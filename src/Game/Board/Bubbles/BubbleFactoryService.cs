namespace Pelorin.BubbleMinigame;

public sealed class BubbleFactoryService : Component, IService;
