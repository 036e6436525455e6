namespace Pelorin.BubbleMinigame;

/// <summary>The edge of the screen that confetti comes from.</summary>
public enum ConfettiCanonType
{
    Left = 0,
    Right = 1,
    Top = 2,
    Bottom = 3,
}
