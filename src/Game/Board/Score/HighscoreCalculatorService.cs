namespace Pelorin.BubbleMinigame;

public sealed class HighscoreCalculatorService : Component, IService;
