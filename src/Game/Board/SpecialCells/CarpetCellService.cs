namespace Pelorin.BubbleMinigame;

public sealed class CarpetCellService : Component, IService;
