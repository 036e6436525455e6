namespace Pelorin.BubbleMinigame;

public sealed class BoosterService : Component, IService;
