namespace Pelorin.BubbleMinigame;

public sealed class LastChanceService : Component, IService;
