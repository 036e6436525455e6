namespace Pelorin.BubbleMinigame.Rules;

/// <summary>The way to a neighbouring cell, clockwise from straight up.</summary>
public enum Direction
{
    Top = 0,
    TopRight = 1,
    BottomRight = 2,
    Bottom = 3,
    BottomLeft = 4,
    TopLeft = 5,
}
