namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Whether groups of the level may leave this powerup.</summary>
public readonly record struct BubbleTypeWithBool(BubbleType BubbleType, bool Bool);
