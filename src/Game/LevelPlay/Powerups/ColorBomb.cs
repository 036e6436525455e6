namespace Pelorin.BubbleMinigame;

/// <summary>Paints the pieces around it in its own colour.</summary>
public sealed class ColorBomb : Powerup;
