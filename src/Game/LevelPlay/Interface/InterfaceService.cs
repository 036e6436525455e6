namespace Pelorin.BubbleMinigame;

public sealed class InterfaceService : Component, IService
{
    /// <summary>After a win the bars have left the screen: the board fades.</summary>
    public Action? OnUISlideOutFinished { get; set; }

    /// <summary>The board has faded, and the end screen may come.</summary>
    public Action? OnLevelFadeOutComplete { get; set; }

    /// <summary>Shows the player's coins and diamonds in place of the level's own numbers, or the other way round.</summary>
    public void SwapUI(bool showCurrencies)
    {
    }

    public void TutorialPopupClosed()
    {
    }

    /// <summary>No introduction stands before the board any more.</summary>
    public bool IsTutorialPopupFinished() => true;
}
