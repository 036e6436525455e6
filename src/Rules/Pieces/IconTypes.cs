namespace Pelorin.BubbleMinigame.Rules;

/// <summary>The small picture on a piece: a key it carries, or the powerup that its group would leave.</summary>
public enum IconTypes
{
    None = 0,
    Dynamite = 1,
    ColorBomb = 2,
    CrossColorChanger = 3,
    PadlockKey = 4,
}
