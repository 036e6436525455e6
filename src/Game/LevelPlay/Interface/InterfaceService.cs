using Pelorin.BubbleMinigame.Rules;
using Vostrel.Engine.Interface;

namespace Pelorin.BubbleMinigame;

/// <summary>What stands around the board. After a win it makes room for the end screen.</summary>
public sealed partial class InterfaceService : Component, IService
{
    /// <summary>After a win the bars have left the screen: the board fades.</summary>
    public Action? OnUISlideOutFinished { get; set; }

    /// <summary>The board has faded, and the end screen may come.</summary>
    public Action? OnLevelFadeOutComplete { get; set; }

    /// <summary>Where the counters of the objectives stand side by side.</summary>
    public UiNode ObjectiveGroup { get; private set; } = null!;

    public UiNode Header { get; private set; } = null!;

    public UiNode Footer { get; private set; } = null!;

    public IReadOnlyList<BoosterButton> BoosterButtons { get; private set; } = [];

    private ColorBangBar colorBangBar = null!;

    private static LevelService Level => ServiceManager.GetService<LevelService>();

    public void OnAllRegistered()
    {
        var account = ServiceManager.GetService<PlayerAccountService>();
        colorBangBar.Show(Level.IsAllowed(BubbleType.ColorBang) ? account.GetColorBangCount() : 0);
        ServiceManager.GetService<BubbleConnectionService>().OnConnectionDeletion +=
            group => colorBangBar.Add(group.AmountOfBubblesInConnection);
    }

    /// <summary>Shows the player's coins and diamonds in place of the level's own numbers, or the other way round.</summary>
    public void SwapUI(bool showCurrencies)
    {
    }

    /// <summary>Something bought along with the turns flies to where it is used.</summary>
    public void MoveRefillBonusItem(Vector2 startPosition, Reward reward)
    {
    }

    public void TutorialPopupClosed()
    {
    }

    /// <summary>No introduction stands before the board any more.</summary>
    public bool IsTutorialPopupFinished() => true;
}
