namespace Pelorin.BubbleMinigame;

/// <summary>Clears its colour from the board.</summary>
public sealed class ColorBang : Powerup;
