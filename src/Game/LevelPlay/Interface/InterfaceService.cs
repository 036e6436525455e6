namespace Pelorin.BubbleMinigame;

public sealed class InterfaceService : Component, IService;
