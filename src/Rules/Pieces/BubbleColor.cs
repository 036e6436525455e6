namespace Pelorin.BubbleMinigame.Rules;

public enum BubbleColor
{
    NoColor = 0,

    /// <summary>Stands in level records for a colour that is drawn when the piece is made.</summary>
    Random = 1,

    Pink = 2,
    LightBlue = 3,
    Green = 4,
    Yellow = 5,
    Orange = 6,
    Purple = 7,
    Red = 8,
}
