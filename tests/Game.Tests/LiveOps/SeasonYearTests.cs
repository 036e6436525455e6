/*
 * Compares the coins a player has gained with the presents that were due, while clocks jump, the
 * process dies and seasons end under open popups. Prepare turns the season presents into single
 * coins and gives the balance to start from; FindEarned works out how many there should be. Tests
 * with popups run on a PopupStage, those about restarts and payments on the Machine; both get the
 * same clock. Services are looked up at each use, because a restart replaces them.
 */
namespace Pelorin.Tests.LiveOps;

/// <summary>Whatever clock and power do, every present of every season is paid once.</summary>
public sealed class SeasonYearTests : IDisposable
{
    private readonly WrongClock clock = new();
    private readonly Machine machine;

    public SeasonYearTests()
    {
        // Moves time itself to 10 January 2028 and leaves Error alone. Tests can then set Error
        // for a wrong clock, and put it back to zero without losing the date.
        clock.Wait(new DateTimeOffset(2028, 1, 10, 9, 0, 0, TimeSpan.Zero) - clock.GetTrueTime());
        machine = new() { Prepare = platform => platform.Device.Clock = clock };
    }

    private static SeasonpassService Season => ServiceManager.GetService<SeasonpassService>();

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    public void Dispose() => machine.Dispose();

    /// <summary>
    /// The seed fixes the course of the days, so a failure can be repeated. With an error of 0 the
    /// clock stays right; with 365 it may jump a year back or ahead.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 2)]
    [InlineData(365, 3)]
    public void AYearOfDays(int largestErrorInDays, int seed)
    {
        var random = new Random(seed);
        var announced = new HashSet<DateTime>();
        var stage = new PopupStage(prepare: () => Runtime.Current.Platform.Device.Clock = clock);
        var coins = Prepare();
        // Add returns false for a start date that is already in the set, so a season that is
        // announced a second time fails here.
        Popups.PopupOpened += popup => Assert.True(popup is not SeasonpassStartPopup || announced.Add(Machine.Account.GetSeasonStart()));
        for (var day = 0; day < 400; day++)
        {
            clock.Wait(TimeSpan.FromDays(1));
            if (random.Next(25) == 0)
            {
                // Next(-1, 2) gives -1, 0 or 1: the clock goes wrong in either direction or
                // becomes right again.
                clock.Error = TimeSpan.FromDays(random.Next(-1, 2) * largestErrorInDays);
            }

            Season.ArriveInClinic();
            CloseAllThatOpens(stage);
            Assert.True(Season.HasActiveSeason);
            Season.AwardPoints(random.Next(30));
            if (random.Next(3) == 0)
            {
                // Picks a rank from 1 to UnlockedLevels. It may have been fetched before, and
                // without any rank it is rank 1, which is not reached yet; the sum below has to be
                // right all the same.
                Season.PayoutReward(SeasonpassTrack.Free, 1 + random.Next(Math.Max(1, Season.UnlockedLevels)));
                CloseAllThatOpens(stage);
            }

            Assert.Equal(FindEarned(), Machine.Account.GetPlayerCoins() - coins);
        }

        // The 400 days end on 13 February 2029, so a right clock meets five seasons: winter,
        // spring, summer, autumn and winter again. A wrong clock can add seasons of other years.
        Assert.InRange(announced.Count, 5, 14);
    }

    /// <summary>Killed at any step on the way to the disk, the player has the present and the note of it, or neither.</summary>
    [Fact]
    public void KillsAtPayouts()
    {
        machine.StartServices();
        // Taken once for the whole test. KillDuring calls Prepare again but drops its result, so
        // the comparison covers all payouts since the beginning.
        var coins = Prepare();
        Season.CheckForNewSeason();
        Season.AwardPoints(1000);
        for (var tier = 1; tier <= 6; tier++)
        {
            // Each rank dies one step later than the one before: rank 1 before the first change of
            // the disk, rank 6 before the sixth.
            KillDuring(() => Season.PayoutReward(SeasonpassTrack.Free, tier), afterSteps: tier - 1);
            Assert.Equal(FindEarned(), Machine.Account.GetPlayerCoins() - coins);
            Assert.Equal(30, Season.UnlockedLevels);
        }

        for (var steps = 0; steps < 6; steps++)
        {
            // 95 days are enough to leave a season but too few to skip one: from 10 January they
            // lead to 14 April, in spring.
            clock.Wait(TimeSpan.FromDays(95));
            KillDuring(Season.LeaveSeason, steps);
            // The second call finishes what the kill cut short. It must pay what is still missing
            // and nothing twice.
            Season.LeaveSeason();
            Assert.Equal(FindEarned(), Machine.Account.GetPlayerCoins() - coins);
            Assert.True(Season.CheckForNewSeason());
            // Gives the next round a season with ranks to pay out.
            Season.AwardPoints(100);
        }
    }

    /// <summary>The game was left open in the clinic overnight.</summary>
    [Fact]
    public void WhoAsksForASeasonThatIsOverSeesItsEnd()
    {
        var stage = new PopupStage(prepare: () => Runtime.Current.Platform.Device.Clock = clock);
        Prepare();
        Season.ArriveInClinic();
        CloseAllThatOpens(stage);
        // From 10 January to 10 March, when winter is over.
        clock.Wait(TimeSpan.FromDays(60));
        stage.Click(StartedGame.Get<SideMenuService>().Find<SeasonpassBadge>()!.Node.Get<Button>()!);
        stage.Game.StepUntil(() => Popups.Get<SeasonpassEndPopup>() is { IsOpen: true });
        Assert.Null(Popups.Get<SeasonpassPopup>());
    }

    /// <summary>Its list was left open for too long.</summary>
    [Fact]
    public void NothingIsSoldForASeasonThatIsOver()
    {
        var stage = new PopupStage(prepare: () => Runtime.Current.Platform.Device.Clock = clock);
        Prepare();
        Season.ArriveInClinic();
        CloseAllThatOpens(stage);
        Popups.OpenPopup<SeasonpassPopup>();
        Popups.OpenPopup<SeasonpassBuyRankPopup, SeasonpassBuyRankPopupData>(new(1));
        stage.Game.StepSeconds(2);
        clock.Wait(TimeSpan.FromDays(60));
        var diamonds = Machine.Account.GetPlayerDiamonds();
        // The season has ended behind the open popup. The click must lead to its end and leave the
        // diamonds untouched.
        stage.Click(Popups.Get<SeasonpassBuyRankPopup>()!.Node.FindInChildren("price")!.Get<Button>()!);
        stage.Game.StepUntil(() => Popups.Get<SeasonpassEndPopup>() is { IsOpen: true });
        Assert.Equal(diamonds, Machine.Account.GetPlayerDiamonds());
    }

    /// <summary>It waits until the others have gone, without a flash of the clinic between them.</summary>
    [Fact]
    public void TheSeasonComesOutOfTheDarkThatOtherPopupsLeave()
    {
        var stage = new PopupStage(prepare: () => Runtime.Current.Platform.Device.Clock = clock);
        Prepare();
        Popups.OpenPopup<SettingsPopup>();
        // Asked for while the settings are still open, so the start popup has to wait for them to
        // close.
        Season.ArriveInClinic();
        stage.Game.StepSeconds(1);
        Popups.Get<SettingsPopup>()!.Close();
        while (Popups.Get<SeasonpassStartPopup>() == null)
        {
            Assert.Contains(Popups.Node.GetAllInChildren<LayerBlocker>(), blocker => blocker.IsDark);
            stage.Game.Host.Step();
        }
    }

    /// <summary>The player has thought about the price for so long that the season is over.</summary>
    [Fact]
    public void ABasketThatIsBoughtTooLateIsForTheNextSeason()
    {
        var stage = new PopupStage(prepare: () => Runtime.Current.Platform.Device.Clock = clock);
        var coins = Prepare();
        Season.ArriveInClinic();
        CloseAllThatOpens(stage);
        Season.AwardPoints(100);
        Popups.OpenPopup<SeasonpassPopup>();

        SeasonpassBuyTrackPopup.Open(SeasonpassTrack.Diamond);
        Press<SeasonpassBuyTrackPopup>();

        // An answer that was on its way would bring the old date along.
        stage.Game.StepSeconds(2);
        clock.Wait(TimeSpan.FromDays(60));
        Press<StorePopup>();
        stage.Game.StepUntil(() => Popups.Get<SeasonpassEndPopup>() is { IsOpen: true });
        // Leaving the season has already paid the ranks from the 100 points when its end is shown,
        // though none was fetched by hand.
        Assert.Equal(FindEarned(), Machine.Account.GetPlayerCoins() - coins);

        CloseAllThatOpens(stage);
        // The diamond track belongs to spring, which starts without ranks. No track is left over
        // for a later season either, so the purchase counts once.
        Assert.Equal(("spring", 0, true), (Season.SeasonName, Season.UnlockedLevels, Season.HasPurchasedTrack(SeasonpassTrack.Diamond)));
        Assert.Equal(Machine.Account.Constants.DiamondpassMaxLives, Machine.Account.GetPlayerLifes());
        Assert.Empty(Machine.Account.GetTracksAhead());

        // Waits for the popup before clicking, since it opens some frames after the call or click
        // that asked for it.
        void Press<T>() where T : PopupBase
        {
            stage.Game.StepUntil(() => Popups.Get<T>() is { IsOpen: true });
            stage.Click(Popups.Get<T>()!.Node.FindInChildren("green")!.Get<Button>()!);
        }
    }

    /// <summary>A store may take so long over the first purchase that the player makes another.</summary>
    [Fact]
    public void ATrackThatIsPaidForTwiceLastsForTwoSeasons()
    {
        machine.StartServices();
        Prepare();
        Season.CheckForNewSeason();
        var payment = ServiceManager.GetService<PLPaymentService>();
        payment.Run(payment.EmulatePurchase("com.vostrel.pelorin.seasonpass1"));
        payment.Run(payment.EmulatePurchase("com.vostrel.pelorin.seasonpass1"));
        machine.StepSeconds(4);
        // One entry for each season in turn. The second payment is kept for the following season,
        // and in the third the track and its two additional lives are gone.
        foreach (var (isPaid, lives) in new[] { (true, 7), (true, 7), (false, 5) })
        {
            Assert.Equal((isPaid, lives), (Season.HasPurchasedTrack(SeasonpassTrack.Gold), Machine.Account.GetPlayerLifes()));
            clock.Wait(TimeSpan.FromDays(95));
            Season.LeaveSeason();
            Season.CheckForNewSeason();
        }
    }

    /// <summary>For a while the clock was a season ahead.</summary>
    [Fact]
    public void WhoComesBackToASeasonWithTheGoldenBasketGetsTheLivesThatItHasRoomFor()
    {
        machine.StartServices();
        Prepare();
        // One second for a life, so that the wait at the end is short.
        Machine.Account.Constants.WaitTimeForNewLifeInSeconds = 1;
        Season.CheckForNewSeason();
        Season.SetTrackPurchased(SeasonpassTrack.Gold);
        // First the clock is 95 days ahead, in a season without the track, where five lives are
        // the most. Then it is right again and the track is back, but the lives stay at five:
        // there is room for seven, and the missing two have to grow with time.
        foreach (var daysAhead in (int[])[95, 0])
        {
            clock.Error = TimeSpan.FromDays(daysAhead);
            Season.LeaveSeason();
            Season.CheckForNewSeason();
            Assert.Equal(5, Machine.Account.GetPlayerLifes());
        }

        machine.StepUntil(() => Machine.Account.GetPlayerLifes() == 7);
    }

    /// <summary>As in the first savegames. A season that ended meanwhile still pays.</summary>
    [Theory]
    [InlineData(1, 30, 0)]
    [InlineData(100, 0, 30)]
    public void ASeasonWhoseStartWasNotSavedGoesOn(int daysAway, int ranks, int paid)
    {
        machine.StartServices();
        Prepare();
        Season.CheckForNewSeason();
        Season.AwardPoints(1000);
        // MinValue stands for a start that was never saved. It is set before Quit, so that the
        // next start of the services finds it.
        Machine.Account.SetSeasonStart(DateTime.MinValue);
        machine.Quit();

        clock.Wait(TimeSpan.FromDays(daysAway));
        machine.StartServices();
        // Read after the restart, so that only what LeaveSeason pays is counted. After one day the
        // season goes on with its 30 ranks and pays nothing; after 100 days it pays all 30 and the
        // ranks are back at 0.
        var coins = Prepare();
        Season.LeaveSeason();
        Assert.Equal((ranks, paid), (Season.UnlockedLevels, Machine.Account.GetPlayerCoins() - coins));
    }

    /// <summary>
    /// Runs the payout until the disk has changed afterSteps times, breaks it off before the next
    /// change and starts the services again from what was written.
    /// </summary>
    private void KillDuring(Action payout, int afterSteps)
    {
        machine.BeforeEachChangeOfTheDisk(() =>
        {
            // With 2, two changes pass and the third throws. The counter is negative afterwards,
            // so the restart can write undisturbed.
            if (afterSteps-- == 0)
            {
                throw new InvalidOperationException("killed");
            }
        });
        // Catches the kill, and accepts a payout that ends without one.
        Record.Exception(payout);
        machine.StartServices();
        Prepare();
    }

    /// <summary>Makes a coin of every present, so that they can be counted.</summary>
    private static int Prepare()
    {
        Machine.Account.SetFinishedLevels([.. Enumerable.Range(1, 16)]);
        // Changes the rewards of the running services, so it has to be called again after each
        // restart. The packages are recognised by ".sp_" in their identifier.
        foreach (var package in ServiceManager.GetService<RewardService>().Rewards.Values.Where(package => package.RewardIdentifier.Contains(".sp_")))
        {
            (package.Rewards[0].Identifier, package.Rewards[0].Value) = (RewardType.SoftCurrency, 1);
        }

        return Machine.Account.GetPlayerCoins();
    }

    /// <summary>All ranks of the seasons that were left, and what was fetched in this one.</summary>
    private static int FindEarned()
    {
        var rows = ServiceManager.GetService<ConfigWrapper>().GetAllSeasonpassTemplates();
        // A season that was left counts with all ranks its points reach, fetched or not, because
        // leaving pays the rest. The current one is taken out here and counted by its fetched
        // presents below; otherwise a season that was left and came back with the clock would
        // count twice.
        var earlier = rows.Where(row => !Season.HasActiveSeason || row.Start != Machine.Account.GetSeasonStart())
            .Select(row => Machine.Account.GetLeftSeason(row.Start) is { } left ? new SeasonRanks(row.Ranks, left.Points).Reached : 0);
        return earlier.Sum() + Enumerable.Range(1, Season.MaxTier).Count(tier => Season.HasCollectedReward(SeasonpassTrack.Free, tier));
    }

    private static void CloseAllThatOpens(PopupStage stage)
    {
        // Twelve frames without a popup end the loop. One that opens or is pending sets the count
        // back, so popups that follow each other with a short delay are caught as well.
        for (var quietFrames = 0; quietFrames < 12; quietFrames++)
        {
            stage.Game.Host.Step();
            if (Popups.HasOpenOrPendingPopups())
            {
                quietFrames = 0;
                Popups.CloseAllPopups();
            }
        }
    }
}
