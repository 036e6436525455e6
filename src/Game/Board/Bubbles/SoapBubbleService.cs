namespace Pelorin.BubbleMinigame;

public sealed class SoapBubbleService : Component, IService;
