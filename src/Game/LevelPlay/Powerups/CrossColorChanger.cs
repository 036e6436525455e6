namespace Pelorin.BubbleMinigame;

/// <summary>Paints straight lines in its own colour.</summary>
public sealed class CrossColorChanger : Powerup;
