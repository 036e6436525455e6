namespace Pelorin.BubbleMinigame;

/// <summary>The shouts that fill the screen for a moment.</summary>
public enum FullscreenEffectTextType
{
    None = 0,
    GameOver = 1,
    GameWon = 2,

    /// <summary>Tells a new player that more pieces come.</summary>
    Refill = 3,

    ColorCleared = 4,
    FieldCleared = 5,
}
