namespace Pelorin.BubbleMinigame.Rules;

/// <summary>A setting of one cell as text: the hits that its chained or frozen piece takes, or the group of its belt.</summary>
public readonly record struct BubblePositionWithConfig(BubblePosition Position, string Config);
