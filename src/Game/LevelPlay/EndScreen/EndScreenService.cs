namespace Pelorin.BubbleMinigame;

public sealed class EndScreenService : Component, IService;
