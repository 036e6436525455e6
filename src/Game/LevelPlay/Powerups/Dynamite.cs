namespace Pelorin.BubbleMinigame;

/// <summary>Blows up the pieces around it.</summary>
public sealed class Dynamite : Powerup;
