namespace Pelorin.BubbleMinigame;

public sealed class TimeScaleService : Component, IService;
