namespace Pelorin.BubbleMinigame;

public sealed class CoinService : Component, IService;
