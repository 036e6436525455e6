namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Why a piece leaves the board or takes a hit.</summary>
public enum BubbleDisposeReasons
{
    ConnectionDestroyed = 0,
    Dynamite = 1,
    ColorBang = 2,
    GotAbsorbed = 3,
    GotHammered = 4,
    StandardDispose = 5,
    RefillBought = 6,
    GotColored = 7,
    GotSwapped = 8,
    ColorBangCombination = 9,
    SoapBubbleSwap = 10,
}
