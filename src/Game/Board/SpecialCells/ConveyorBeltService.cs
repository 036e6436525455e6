namespace Pelorin.BubbleMinigame;

public sealed class ConveyorBeltService : Component, IService;
