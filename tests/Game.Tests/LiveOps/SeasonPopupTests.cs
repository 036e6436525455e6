/*
 * Opens the season popups on a day in each quarter of 2028 and hands them to PopupStage.Look under
 * names that contain the season. The clock is shifted first, then the stage starts with it, and a
 * season has to begin before points are awarded or popups opened. Popups whose looks have no
 * season in their name are shown in winter alone.
 */
namespace Pelorin.Tests.LiveOps;

/// <summary>The popups of each season, in its colours.</summary>
public sealed class SeasonPopupTests
{
    private static SeasonpassService Season => StartedGame.Get<SeasonpassService>();

    [Theory]
    [InlineData("spring", 4)]
    [InlineData("summer", 7)]
    [InlineData("autumn", 10)]
    [InlineData("winter", 1)]
    public void Look(string name, int month)
    {
        var clock = new WrongClock();
        // The error is the distance from the true time to noon on the 10th of the month, so the
        // game sees that day whenever the test runs.
        clock.Error = new DateTimeOffset(2028, month, 10, 12, 0, 0, TimeSpan.Zero) - clock.GetTrueTime();
        var stage = new PopupStage(prepare: () => Runtime.Current.Platform.Device.Clock = clock);
        StartedGame.Get<PlayerAccountService>().SetFinishedLevels([.. Enumerable.Range(1, 16)]);
        Assert.True(Season.CheckForNewSeason());
        Assert.Equal(name, Season.SeasonName);
        Season.AwardPoints(62);

        stage.Popups.OpenPopup<SeasonpassStartPopup>();
        stage.Look($"season-{name}-start");
        // Closing the start popup leads on to the list of ranks, which the next look shows and
        // which stays open below the later popups.
        stage.Popups.Get<SeasonpassStartPopup>()!.OnClickClose();
        stage.Look($"season-{name}", afterSeconds: 3);
        stage.Popups.OpenPopup<SeasonpassEndPopup, SeasonpassEndPopupData>(new(name));
        stage.Look($"season-{name}-end");
        if (name == "winter")
        {
            stage.Popups.OpenPopup<SeasonpassBuyRankPopup, SeasonpassBuyRankPopupData>(new(8));
            stage.Look("season-rank");
            stage.Popups.OpenPopup<SeasonpassBuyTrackPopup, SeasonpassBuyTrackPopupData>(
                new(SeasonpassTrack.Diamond), overrides: PopupOverrides.WithPrefabName(SeasonpassBuyTrackPopup.DiamondTemplate));
            stage.Look("season-basket");
            // Closed from the top down, so that the list is uncovered again for the last look.
            stage.Popups.Get<SeasonpassBuyTrackPopup>()!.ForceCloseInstant();
            stage.Popups.Get<SeasonpassBuyRankPopup>()!.ForceCloseInstant();
            stage.Popups.Get<SeasonpassEndPopup>()!.ForceCloseInstant();

            Season.AwardPoints(1000);
            Season.SetTrackPurchased(SeasonpassTrack.Diamond);
            Season.PayoutReward(SeasonpassTrack.Free, 30);
            stage.Popups.Get<RewardPopup>()!.ForceCloseInstant();
            // Points, track and payout have changed behind the open list, so it is told to draw
            // itself anew.
            stage.Popups.Get<SeasonpassPopup>()!.UpdateDisplay();
            stage.Look("season-top", afterSeconds: 2);
        }
    }
}
