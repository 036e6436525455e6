/*
 * Runs the whole game through DailyPlayer and upsets it: the clock is set wrong by Clock.Error,
 * the game is quit with a popup open, or the disk is copied in the middle of a payment. A test
 * brings the account into a state, starts the game again where needed, and compares what was paid
 * or what the popups show. Start, Arrive, Play and Sleep move the player through the days, and all
 * of them work on the same machine and its saved game.
 */
namespace Pelorin.Tests.LiveOps;

/// <summary>Clocks that are wrong, players who stay away, and a game that is killed while it pays.</summary>
public sealed class PresentFaultTests : IDisposable
{
    /// <summary>A Saturday, so that there is a basket.</summary>
    private readonly DailyPlayer player = new(new(2027, 3, 6, 9, 0, 0, DateTimeKind.Utc));

    private static PlayerAccountService Account => DailyPlayer.Account;

    /// <summary>
    /// Looked up on each use, as tests start the game again midway and a kept reference could
    /// belong to the run before.
    /// </summary>
    private static PLPopupService Popups => StartedGame.Get<PLPopupService>();

    /// <summary>What was paid, and what says so.</summary>
    private static string Belongings => string.Join(", ",
        Account.GetPlayerCoins(),
        Account.GetPlayerDiamonds(),
        Account.GetAvailableBoosters(BoosterType.Hammer),
        Account.GetSpecificStartPopupPowerup(StartPopupPowerupType.Dynamite).Amount,
        Account.GetDailyLoginDates().Count,
        Account.GetBoughtHotDeals().Count,
        Account.GetTriedStoryChallenges().Count,
        Account.FindFirstPaymentItemLastFetchedDate());

    public void Dispose() => player.Dispose();

    /// <summary>
    /// One account suits all four payouts: money for the basket, a paying user whose last gift was
    /// a day ago for the parrot, and a challenge that only needs the end of cutscene 11.
    /// </summary>
    [Theory]
    [InlineData("present")]
    [InlineData("basket")]
    [InlineData("parrot")]
    [InlineData("challenge")]
    public void KilledWhileItPays(string payout)
    {
        player.Start();
        Account.SetPlayerDiamonds(100);
        Account.SetPlayerCoins(1000);
        Account.SetIsPaymentUser(true);
        Account.SetFirstPaymentItemLastFetchedDate(player.Now.AddDays(-1));
        Account.SetFinishedCutscenes([.. Enumerable.Range(0, 11)]);
        StartedGame.Get<StoryChallengeService>().StartChallenge(1);
        Account.SetFinishedCutscenes([.. Enumerable.Range(0, 12)]);
        // Puts the prepared account on the disk before anything is paid, so that the earliest copy
        // already equals "before".
        Account.Save();
        var before = Belongings;
        var moments = new List<Machine>();
        // The copy is taken ahead of each write, so it holds what a player would find if the game
        // were killed just then.
        player.Machine.BeforeEachChangeOfTheDisk(() => moments.Add(player.Machine.Copy()));

        Pay(payout);

        var after = Belongings;
        // Without these two checks the loop below could pass with nothing paid or no moment
        // caught.
        Assert.NotEqual(before, after);
        Assert.NotEmpty(moments);
        foreach (var moment in moments)
        {
            using (moment)
            {
                // From here on Belongings reads the account of the copy, not that of the player.
                moment.StartServices();
                // Belongings is a single text, so a half-done payment matches neither side: coins
                // that have risen while the count of login dates has not, for instance, would
                // fail.
                Assert.Contains(Belongings, new[] { before, after });
            }
        }
    }

    /// <summary>Offers and challenges that began in a wrong year end in time.</summary>
    [Fact]
    public void NothingLastsForAYearBecauseTheClockWasAYearAhead()
    {
        // Everything begun before the clock is set right carries a starting time a year ahead.
        // Taken at its word, it would run for a year and its own length.
        player.Clock.Error = TimeSpan.FromDays(365);
        player.Start();
        Account.SetFinishedLevels([.. Enumerable.Range(1, 12)]);
        Account.SetFinishedCutscenes([.. Enumerable.Range(0, 10)]);
        StartedGame.Get<StoryChallengeService>().StartChallenge(1);
        StartedGame.Get<StarterPackagesService>().ShowStarterPackagePopup();
        player.Arrive();

        player.Clock.Error = TimeSpan.Zero;
        player.Start();
        // In seconds: something is left, but no more than two days. The sleep of 2.1 days that
        // follows goes just past that limit, so both the challenge and the package must be over.
        Assert.InRange(StartedGame.Get<StoryChallengeService>().GetRemainingTime(), 1, 2 * 86400);
        player.Sleep(2.1);
        player.Arrive();
        Assert.False(Account.IsStoryChallengeInProgress());
        Assert.False(StartedGame.Get<StarterPackagesService>().CanShowCurrentAvailableStarterPackageInTimer());
        Assert.Empty(player.Faults);
    }

    /// <summary>A computer whose battery is empty starts years ago, and learns the time from the network a little later.</summary>
    [Fact]
    public void AClockThatStartsYearsAgoCostsNothing()
    {
        // Three ordinary days build up a run of presents that the wrong clock could break. The
        // loop ends with a sleep, so a new present is due afterwards.
        for (var day = 0; day < 3; day++, player.Sleep())
        {
            player.Arrive();
            player.Play();
        }

        Account.SetFinishedCutscenes([.. Enumerable.Range(0, 10)]);
        Account.SetIsPaymentUser(true);
        Account.SetFirstPaymentItemLastFetchedDate(player.Now);
        Account.SetAnimalTreatmentUnlocked(true);
        TreatedPatient.Treat(1);
        StartedGame.Get<StoryChallengeService>().StartChallenge(1);
        StartedGame.Get<StarterPackagesService>().ShowStarterPackagePopup();
        // The restarts below read from the disk, so what was begun has to be there.
        Account.Save();
        var (begun, presents) = (Moments(), Account.GetDailyLoginDates().Count);

        StartYearsAgo();
        player.Machine.StepSeconds(3);
        // The time is right again by now, and nothing may have been declared lost because of the
        // years between.
        Assert.False(Popups.IsOpenOrPending<AnimalTreatmentLostPopup>() || Popups.IsOpenOrPending<StoryChallengeLostPopup>());
        StartYearsAgo();
        player.Arrive();

        // The starting times are back to what they were before two bad starts, and the day has
        // added just one present to the old run.
        Assert.Equal(begun, Moments());
        Assert.Equal(presents + 1, Account.GetDailyLoginDates().Count);
        Assert.Empty(player.Faults);

        void StartYearsAgo()
        {
            player.Clock.Error = TimeSpan.FromDays(-4000);
            player.Start();
            // Proves that the wrong clock did change the starting times during the start.
            // Otherwise the comparison at the end would say nothing about their being restored.
            Assert.NotEqual(begun, Moments());
            // The error ends only after Start, so the services come up with the old time and meet
            // the right one while running.
            player.Clock.Error = TimeSpan.Zero;
        }

        DateTime?[] Moments() =>
        [
            Account.GetAnimalTreatmentProgress().ActivationTime,
            Account.GetLastStartedAnimalTreatment(),
            Account.GetStoryChallengeprogress().ActivationTime,
            Account.GetLatestPackageOffer()?.FirstTimeOffered,
            Account.FindFirstPaymentItemLastFetchedDate(),
        ];
    }

    /// <summary>What was saved on a day, and what it counts as on others, one after the other.</summary>
    [Theory]
    [InlineData(10, new[] { 9, 11 }, new[] { 10, 10 })]
    [InlineData(10, new[] { -4000, 11 }, new[] { -4000, 10 })]
    [InlineData(10, new[] { -4000, 7, 11 }, new[] { -4000, 7, 10 })]
    [InlineData(10, new[] { 0, 1, 5, 11 }, new[] { 0, 0, 0, 0 })]
    public void MomentsAheadAreReplacedUntilTheClockJumpsThere(int saved, int[] days, int[] expected)
    {
        // With 10 saved and the clock at -4000, 7 and 11, the results are -4000, 7 and 10: the
        // saved day is ahead twice and gives way to the present, then comes back once the clock
        // has passed it. At 0, 1, 5 and 11 it stays 0, as the first replacement is kept. A single
        // day ahead, 10 seen on 9, is left alone.
        player.Start();
        var start = player.Now;
        var moment = start.AddDays(saved);
        Assert.Equal(expected, days.Select(day =>
        {
            player.Clock.Error = TimeSpan.FromDays(day);
            // The result goes into the next call, as it would be saved in the game, so the days
            // have to be taken in their order.
            moment = Account.MendMoment("moment", moment);
            return (int)(moment - start).TotalDays;
        }));
    }

    /// <summary>Some cutscenes lead straight into a level.</summary>
    [Fact]
    public void WhoWinsAChallengeOnTheWayIntoALevelHearsOfItInTheClinic()
    {
        player.Start();
        Account.SetFinishedCutscenes([.. Enumerable.Range(0, 10)]);
        StartedGame.Get<StoryChallengeService>().StartChallenge(1);
        Account.SetFinishedCutscenes([.. Enumerable.Range(0, 12)]);
        // The cutscene ends while the loading screen is up, so the popup must be held back and not
        // even be pending. It comes with the next arrival.
        StartedGame.Get<LoadingScreenService>().ShowLoadingScreen();
        StartedGame.Get<CmdListService>().CMDListEnded!(11);
        Assert.False(Popups.IsOpenOrPending<StoryChallengeWonPopup>());
        Assert.Contains(typeof(StoryChallengeWonPopup), player.Arrive());
    }

    /// <summary>It brings twice as many stars for half an hour.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatAWonChallengeBringsForAWhileWaitsForThePlayer(bool hasClosedTheGame)
    {
        player.Start();
        Account.SetFinishedCutscenes([.. Enumerable.Range(0, 10)]);
        StartedGame.Get<StoryChallengeService>().StartChallenge(1);
        Account.SetFinishedCutscenes([.. Enumerable.Range(0, 12)]);
        StartedGame.Get<CmdListService>().CMDListEnded!(11);
        // The sleep is far longer than the half hour, so a buff that started at the moment of
        // winning would be gone by the time the player arrives.
        player.Sleep();
        if (hasClosedTheGame)
        {
            player.Machine.Quit();
            player.Start();
        }

        player.Arrive();
        // In seconds, with up to a minute allowed for what passes during the arrival.
        Assert.InRange(StartedGame.Get<BuffService>().GetRemainingTime(BuffType.DoubleStars), 29 * 60, 30 * 60);
    }

    /// <summary>
    /// The offer is only made when cutscene 18 ends, which doesn't happen again after a restart.
    /// Closing the game with the popup still open must not use it up, and after the arrival the
    /// challenge has to be running.
    /// </summary>
    [Fact]
    public void AChallengeIsOfferedAgainToWhoHasClosedTheGameOverIt()
    {
        player.Start();
        Account.SetFinishedCutscenes([.. Enumerable.Range(0, 19)]);
        StartedGame.Get<CmdListService>().CMDListEnded!(18);
        Assert.True(Popups.IsOpenOrPending<StoryChallengeStartPopup>());
        player.Machine.Quit();
        player.Start();
        Assert.Contains(typeof(StoryChallengeStartPopup), player.Arrive());
        Assert.True(Account.IsStoryChallengeInProgress());
    }

    /// <summary>
    /// The news is shown in one run and left unanswered, must come again in the second, and must be
    /// gone in the third, after Arrive has dealt with it. One account is prepared for all kinds;
    /// the numbers add the days or the won patient levels that a kind needs.
    /// </summary>
    [Theory]
    [InlineData(typeof(ContentFinishedPopup))]
    [InlineData(typeof(SeasonpassStartPopup))]
    [InlineData(typeof(SeasonpassEndPopup), 100)]
    [InlineData(typeof(AnimalTreatmentTeaserPopup))]
    [InlineData(typeof(AnimalTreatmentTutorialPopup), 2)]
    [InlineData(typeof(AnimalTreatmentWonPopup), 0, 6)]
    public void WhatIsSaidOnceIsSaidAgainToWhoHasClosedTheGameOverIt(Type news, int daysOfWaiting = 0, int levelsOfPatientWon = 0)
    {
        player.Start();
        // Every level is won and none is available, which is the state in which the content counts
        // as finished.
        Account.SetFinishedLevels([.. Enumerable.Range(1, Account.Constants.MaxLevelId)]);
        Account.SetAvailableLevels([]);
        Account.SetAnimalTreatmentUnlockTime(player.Now);
        StartedGame.Get<SeasonpassService>().CheckForNewSeason();
        if (levelsOfPatientWon > 0)
        {
            Account.SetAnimalTreatmentUnlocked(true);
            TreatedPatient.Treat(1, levelsOfPatientWon);
        }

        player.Machine.Quit();
        player.Sleep(daysOfWaiting);
        player.Start();
        player.Machine.StepUntil(() =>
        {
            // Clears away whatever else is open, as other popups may stand before the news.
            // FindAll makes a list of its own, so closing doesn't disturb the loop. The news
            // itself is never clicked here.
            Popups.GetActivePopups().FindAll(popup => popup.IsOpen && popup.GetType() != news).ForEach(popup => popup.OnClickClose());
            return Popups.GetActivePopups().Exists(popup => popup.GetType() == news);
        });
        // Quits with the news on the screen and not closed, so it can't count as seen.
        player.Machine.Quit();
        player.Start();
        Assert.Contains(news, player.Arrive());
        player.Machine.Quit();
        player.Start();
        Assert.DoesNotContain(news, player.Arrive());
    }

    /// <summary>
    /// The game comes up inside cutscene 7 instead of the usual arrival, so the present has to be
    /// found due when the cutscene has ended.
    /// </summary>
    [Fact]
    public void ADayThatBeginsWithAnInterruptedCutsceneHasAPresentToo()
    {
        player.Start();
        player.Play();
        Account.SetAvailableCutscenes([7]);
        Account.SetStartedCutscene(7);
        player.Machine.Quit();
        player.Start();
        Assert.True(CmdListService.CutsceneIsRunning);
        new Spectator(player.Machine.Host).WatchToEnd();
        Assert.True(Popups.IsOpenOrPending<DailyLoginBonusPopup>());
    }

    /// <summary>Each day of the calendar brings one present, however often the clock shows it.</summary>
    [Fact]
    public void NobodyGetsRichByTurningTheClock()
    {
        player.Start();
        player.Play();
        // Today and the day a year ahead bring one present each and none when shown again. Day 366
        // is new and brings one; going back to today brings nothing. The calls share one account,
        // so their order matters.
        Assert.Equal([1, 1, 0, 0, 1, 0], new[] { 0, 365, 0, 365, 366, 0 }.Select(CountPresents));

        int CountPresents(int daysAhead)
        {
            player.Clock.Error = TimeSpan.FromDays(daysAhead);
            return player.Arrive().Count(popup => popup == typeof(DailyLoginBonusPopup));
        }
    }

    /// <summary>
    /// Four days in a row are rewarded first. After the gap there is one present, not one for each
    /// day missed, and the list of dates shrinks from four to the new day alone.
    /// </summary>
    [Theory]
    [InlineData(21)]
    [InlineData(365)]
    public void WhoStaysAwayFindsOnePresent(int days)
    {
        for (var day = 0; day < 4; day++, player.Sleep())
        {
            player.Arrive();
            player.Play();
        }

        player.Sleep(days);
        Assert.Single(player.Arrive(), popup => popup == typeof(DailyLoginBonusPopup));
        Assert.Single(Account.GetDailyLoginDates());
        Assert.Empty(player.Faults);
    }

    /// <summary>
    /// Starts the payout by the call that the game itself would make. A name that isn't listed pays
    /// nothing, and the test then fails as before and after are equal.
    /// </summary>
    private void Pay(string payout)
    {
        switch (payout)
        {
            case "present":
                StartedGame.Get<DailyLoginRewardService>().CheckForReward();
                break;
            case "basket":
                StartedGame.Get<HotDealsService>().Buy(Offers.SaturdayBasket());
                break;
            case "parrot":
                StartedGame.Get<FirstPaymentBonusService>().ClaimFirstPaymentRewards();
                break;
            case "challenge":
                StartedGame.Get<CmdListService>().CMDListEnded!(11);
                break;
        }
    }
}
