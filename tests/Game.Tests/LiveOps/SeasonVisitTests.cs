/*
 * Plays one whole season through the real popups: a win opens it, the first present is fetched by
 * a click, and after 100 days the end, the outstanding reward and the next start follow each
 * other. The helpers step the game until a popup is open and then press its main button. The order
 * matters, since each popup appears in answer to what was done just before.
 */
namespace Pelorin.Tests.LiveOps;

/// <summary>A season as a player goes through it, from the win that opens it to the next one.</summary>
public sealed class SeasonVisitTests
{
    private readonly WrongClock clock = new();
    private readonly PlayedLevel level = new();

    private static PLPopupService Popups => StartedGame.Get<PLPopupService>();

    private static SeasonpassService Season => StartedGame.Get<SeasonpassService>();

    [Fact]
    public void FromTheFirstWinToTheNextSeason()
    {
        // Lowered to 1, so that a single win is enough to open the season.
        StartedGame.Get<ConfigWrapper>().GetGameConstantTemplate().SeasonpassUnlockLevel = 1;
        WinAndGoHome();
        WaitFor<SeasonpassStartPopup>();
        Assert.Equal(1, Season.UnlockedLevels);
        Assert.True(Season.HasPendingReward);

        ClickMain(Popups.Get<SeasonpassStartPopup>()!);
        var list = WaitFor<SeasonpassPopup>();
        level.Game.StepSeconds(1.5);
        var coins = PlayedLevel.Account.GetPlayerCoins();
        var first = list.Node.GetAllInChildren<SeasonpassPopupRow>().Single(row => row.Rank == 1);
        level.Game.Click(first.FreeEntry.Node.Get<Button>()!);
        // The coins are on the account as soon as the row is clicked, before the RewardPopup is
        // closed.
        Assert.Equal(coins + 100, PlayedLevel.Account.GetPlayerCoins());
        Assert.False(Season.HasPendingReward);
        ClickMain(WaitFor<RewardPopup>());
        level.Game.StepSeconds(1);
        Assert.Same(list, Popups.Get<PopupBase>());
        list.OnClickClose();

        // These points come after the first present was fetched, and the clock is exchanged only
        // now. The scene change below makes the game notice that the season is over.
        Season.AwardPoints(5);
        clock.Wait(TimeSpan.FromDays(100));
        level.Game.Runtime.Platform.Device.Clock = clock;
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        ClickMain(WaitFor<SeasonpassEndPopup>());
        ClickMain(WaitInTheDarkFor<RewardPopup>());
        WaitInTheDarkFor<SeasonpassStartPopup>();
        // Neither points nor presents of the old season are carried into the new one.
        Assert.Equal((0, false), (Season.UnlockedLevels, Season.HasPendingReward));
        Assert.Empty(level.Game.Faults);
    }

    private void WinAndGoHome()
    {
        level.Win();
        level.Game.StepUntil(() => level.Game.Runtime.FindNode("continue") != null);
        // Taps are repeated until the level reports its end, so the number of screens on the way
        // does not matter.
        while (!level.IsOver)
        {
            level.Tap(System.Numerics.Vector2.Zero);
            level.Game.StepSeconds(0.3);
        }

        level.Game.StepUntil(() => !StartedGame.Get<LoadingScreenService>().LoadingScreen.IsActive);
    }

    private T WaitFor<T>() where T : PopupBase
    {
        level.Game.StepUntil(() => Popups.Get<T>() is { IsOpen: true });
        // Half a second more after IsOpen, before anything is clicked.
        level.Game.StepSeconds(0.5);
        return Popups.Get<T>()!;
    }

    /// <summary>One after the other, without a flash of the clinic between them.</summary>
    private T WaitInTheDarkFor<T>() where T : PopupBase
    {
        // Checked before each step, so the frame right after the last click counts too. Darkness
        // is required until the popup exists; from then on WaitFor takes over.
        while (Popups.Get<T>() == null)
        {
            Assert.Contains(Popups.Node.GetAllInChildren<LayerBlocker>(), blocker => blocker.IsDark);
            level.Game.Host.Step();
        }

        return WaitFor<T>();
    }

    private void ClickMain(PopupBase popup) =>
        level.Game.Click(popup.Node.GetAllInChildren<PLButton>().First(button => button.IsMainChoice));
}
