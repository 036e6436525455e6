/*
 * Takes the rows of running events away for a few visits and checks that nothing of the player's
 * progress is lost. Begin brings the events under way, Progress puts their state into one string,
 * and TakeRowsAway points the settings to sheets that are empty or lack the patient. Three visits
 * have to pass without these events and without faults. Then the settings are cleared, and
 * Progress must read the same as before.
 */
namespace Pelorin.Tests.LiveOps;

/// <summary>An event without rows in its sheet is off. Once they are back, the player goes on where that was.</summary>
public sealed class MissingRowTests : IDisposable
{
    /// <summary>A Saturday, so that there is a basket.</summary>
    private readonly DailyPlayer player = new(new(2027, 3, 6, 9, 0, 0, DateTimeKind.Utc));

    private static PlayerAccountService Account => DailyPlayer.Account;

    private static SeasonpassService Season => StartedGame.Get<SeasonpassService>();

    private static AnimalTreatmentService Patients => StartedGame.Get<AnimalTreatmentService>();

    /// <summary>
    /// One string, so that a single comparison covers all events and a failure shows which value
    /// differs. Values that are null leave an empty place. It reads from the running game and needs
    /// one.
    /// </summary>
    private static string Progress => string.Join(", ",
        Season.SeasonName,
        Season.UnlockedLevels,
        Season.HasPendingReward,
        Season.HasCollectedReward(SeasonpassTrack.Free, 1),
        Season.HasPurchasedTrack(SeasonpassTrack.Diamond),
        Patients.IsTreating,
        Patients.GetProgressCurrentStep(),
        Patients.GetUncollectedRewards().Count,
        Account.GetAnimalTreatmentStickerProgress().Count,
        StartedGame.Get<StoryChallengeService>().CurrentChallenge?.Id,
        StartedGame.Get<StarterPackagesService>().GetCurrentlyAvailableStarterPackage()?.StarterPackageId);

    public void Dispose() => player.Dispose();

    [Fact]
    public void EventsGoOnWhenTheirRowsAreBack()
    {
        player.Start();
        Begin();
        player.Arrive();
        // Taken after the arrival, so that whatever the arrival itself changes is already in it.
        var before = Progress;

        // The other sheets are read with the next start, which each visit begins with.
        TakeRowsAway();
        // The sleep comes after each visit. Three times 0.2 days are 14.4 hours: from nine in the
        // morning to about 23:24, so it is still Saturday when the rows return and the basket can
        // be active.
        for (var visit = 0; visit < 3; visit++, player.Sleep(0.2))
        {
            player.Start();
            Assert.Empty(player.Arrive().Intersect([typeof(HotDealsPopup), typeof(DailyLoginBonusPopup), typeof(AnimalTreatmentTutorialPopup)]));
            Assert.Equal((false, false, null), (Season.HasActiveSeason, Patients.IsTreating, StartedGame.Get<StoryChallengeService>().CurrentChallenge));
            // The badges of events without rows are gone, but these three have to stay.
            Assert.Equal(["AnimalTreatmentBadge", "FirstPaymentBadge", "PiggyBankBadge"], StartedGame.Get<SideMenuService>().Badges.Where(badge => badge.IsShown).Select(badge => badge.GetType().Name));
            // Announces by hand that a cutscene has ended, so that the listeners run while their
            // rows are missing.
            StartedGame.Get<CmdListService>().CMDListEnded!(9);
        }

        // Empty settings no longer name other sheets, so the next start reads the shipped ones.
        player.Machine.Set("{}");
        player.Start();
        Assert.Contains(typeof(StarterPackagePopup), player.Arrive());
        Assert.True(StartedGame.Get<HotDealsService>().IsHotDealActive());
        Assert.Equal(before, Progress);
        Assert.Empty(player.Faults);
    }

    /// <summary>
    /// Gives each value in Progress something to lose: points, a bought track, a collected reward,
    /// stickers, a patient under treatment, a challenge and a starter package. Needs a running
    /// game.
    /// </summary>
    private static void Begin()
    {
        Account.SetFinishedLevels([.. Enumerable.Range(1, 40)]);
        Account.SetFinishedCutscenes([.. Enumerable.Range(0, 10)]);
        Season.CheckForNewSeason();
        Season.AwardPoints(20);
        Season.SetTrackPurchased(SeasonpassTrack.Diamond);
        Season.PayoutReward(SeasonpassTrack.Free, 1);
        Account.SetAnimalTreatmentStickerProgress([new(1, true), new(2, true)]);
        Account.SetAnimalTreatmentUnlocked(true);
        TreatedPatient.Treat(3, levelsWon: 3);
        StartedGame.Get<StoryChallengeService>().StartChallenge(1);
        StartedGame.Get<StarterPackagesService>().ShowStarterPackagePopup();
    }

    /// <summary>The patient who is treated now goes, others stay: a game without any patient would not be read.</summary>
    private void TakeRowsAway()
    {
        // Lies in the machine's own folder and may exist already, as creating it again does no
        // harm.
        var sheets = Directory.CreateDirectory(player.Machine.FileOf("sheets")).FullName;
        foreach (var name in (string[])["Seasonpasses", "HotDeals", "DailyLogin", "StarterPackages", "StoryChallenges"])
        {
            File.WriteAllText(Path.Combine(sheets, name + ".json"), "[]");
        }

        // Begin treats patient 3 and only patient 1 is listed here. The lists inside are strings
        // in their turn, hence the escaped quotes.
        File.WriteAllText(Path.Combine(sheets, "AnimalTreatments.json"), """[{ "Id": 1, "StepsAsString": "[[1]]", "RewardIdentifiersAsString": "[\"\"]" }]""");
        // Serialized, because a path with backslashes would break the JSON if it were put in as it
        // is.
        player.Machine.Set($$"""{ "Config": { "AlternativeConfigs": {{System.Text.Json.JsonSerializer.Serialize(sheets)}} } }""");
    }
}
