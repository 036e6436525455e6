namespace Pelorin.BubbleMinigame;

/// <summary>How the bars make way for popups that sell something, and for the end screen.</summary>
public sealed partial class InterfaceService
{
    private const float SwapSeconds = 0.3f;
    private const float SlideOutSeconds = 0.4f;
    private const float BoardFadeSeconds = 0.5f;
    private const float Distance = 1700;

    private bool hasLeft;

    /// <summary>After a win the bars have left the screen: the board fades.</summary>
    public Action? OnUISlideOutFinished { get; set; }

    /// <summary>The board has faded, and the end screen may come.</summary>
    public Action? OnLevelFadeOutComplete { get; set; }

    public bool ShowingCurrencies { get; private set; }

    /// <summary>Shows the player's coins and diamonds in place of the level's own numbers, or the other way round.</summary>
    public void SwapUI(bool showCurrencies)
    {
        if (hasLeft || ShowingCurrencies == showCurrencies || ServiceManager.GetService<PLPopupService>().GetDisplayedPopups().Count > 1)
        {
            return;
        }

        ShowingCurrencies = showCurrencies;
        Slide(Header, isIn: !showCurrencies, SwapSeconds);
        Slide(Footer, isIn: !showCurrencies, SwapSeconds);
        Slide(currencyHeader, isIn: showCurrencies, SwapSeconds);
    }

    /// <summary>The dog also leaves when the level is lost. Then the bars stay.</summary>
    private void SlideUIOut()
    {
        if (!ServiceManager.GetService<GameService>().GameHasBeenWon || hasLeft)
        {
            return;
        }

        hasLeft = true;
        Slide(currencyHeader, isIn: false, SlideOutSeconds);
        Slide(Header, isIn: false, SlideOutSeconds);
        new Sequence(Node)
            .Append(Slide(Footer, isIn: false, SlideOutSeconds))
            .Append(() => OnUISlideOutFinished?.Invoke())
            .AppendInterval(BoardFadeSeconds)
            .Append(() => OnLevelFadeOutComplete?.Invoke());
    }

    /// <summary>Each bar knows where it belongs, so a change in the middle of another leaves nothing crooked.</summary>
    private static Tween Slide(UiNode bar, bool isIn, float seconds)
    {
        Runtime.Tweens.KillAll(bar);
        var outside = bar.AnchorMin.Y > 0.5f ? Distance : -Distance;
        return bar.MoveAnchoredYTo(isIn ? 0 : outside, seconds)
            .SetEase(isIn ? Ease.OutCubic : Ease.InCubic)
            .IgnoreTimeScale()
            .SetTag(bar);
    }
}
