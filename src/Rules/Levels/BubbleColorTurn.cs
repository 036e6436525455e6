namespace Pelorin.BubbleMinigame.Rules;

/// <summary>A colour that refills may bring from the given refill on; 0 is the start of the level.</summary>
public readonly record struct BubbleColorTurn(BubbleColor Color, int Turn);
