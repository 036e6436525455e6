namespace Pelorin.BubbleMinigame;

public sealed class MultiplierCellService : Component, IService;
