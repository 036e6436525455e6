namespace Pelorin.BubbleMinigame;

/// <summary>What is counted in a level, to be told at its end.</summary>
public enum EndscreenStatisticType
{
    Great = 0,
    Ingenious = 1,
    Classy = 2,
    Perfect = 3,
    ColourCleared = 4,
    CompletlyCleared = 5,
}
