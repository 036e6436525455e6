/*
 * Plays through long stretches of days with a clock that can be moved and set wrong, and checks
 * that patients come in order and that their presents are paid once. A day is a Visit: Arrive
 * answers whatever popups open, and levels are won in between. The handler set in Start records
 * who arrives. Each package pays its own amount of coins, so one sum shows what was paid.
 * CheckFile compares the saved file with that sum before changes of the disk, since a killed game
 * would go on from there.
 */
namespace Pelorin.Tests.LiveOps;

/// <summary>Patients come and go for more than a year, whatever clock and power do.</summary>
public sealed class TreatmentYearTests : IDisposable
{
    private const int Patients = 16;

    /// <summary>What each package brings here, so that the player's coins tell how often each was paid.</summary>
    private static readonly (string Package, int Coins)[] Prices =
        [("treatment1", 1), ("treatment2", 100), ("treatment3", 10_000), ("treatmentfinished1", 1_000_000)];

    /// <summary>
    /// The same clock is handed to the machine for all its starts, so the days that have passed
    /// survive a restart.
    /// </summary>
    private readonly WrongClock clock = new();
    private readonly Machine machine;
    /// <summary>
    /// Patients in the order in which they came. One who is announced twice in a row is listed
    /// once.
    /// </summary>
    private readonly List<int> arrivals = [];

    public TreatmentYearTests()
    {
        machine = new() { Prepare = platform => platform.Device.Clock = clock };
        Start();
        // Set here and not in Start, because a restart must keep the purse and the levels that the
        // savegame holds.
        Account.SetPlayerCoins(0);
        Account.SetFinishedLevels([.. Enumerable.Range(1, 20)]);
    }

    private static PlayerAccountService Account => Machine.Account;

    private static AnimalTreatmentService Treatments => ServiceManager.GetService<AnimalTreatmentService>();

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    public void Dispose() => machine.Dispose();

    /// <summary>The file is looked at before each change of the disk: the goods and the note that they were given are never apart.</summary>
    [Fact]
    public void EveryPatientIsCuredOnceAndPaidOnceWheneverTheGameIsKilled()
    {
        machine.BeforeEachChangeOfTheDisk(() => CheckFile(steps: 3));
        for (var day = 0; day < 470; day++)
        {
            Visit(levels: 2);
            clock.Wait(TimeSpan.FromDays(1));
        }

        Assert.Equal(Enumerable.Range(1, Patients), arrivals);
        Assert.Equal(Enumerable.Range(1, Patients), Account.GetAnimalTreatmentStickerProgress().Where(picture => picture.IsFinished).Select(picture => picture.AnimalTreatmentId));
        // For 16 cured patients this is 16 * 10,101 = 161,616, and the full album adds 1,000,000
        // once. The amounts lie a factor of 100 apart, so 16 payments of one never run into the
        // next.
        Assert.Equal(Prices[..3].Sum(price => price.Coins * Patients) + Prices[3].Coins, Account.GetPlayerCoins());
    }

    /// <summary>The present of the first step was never fetched. It comes with the farewell.</summary>
    [Fact]
    public void APatientWhoLeavesIllIsPaidForOnceWheneverTheGameIsKilled()
    {
        TreatedPatient.Treat(1, levelsWon: 2);
        clock.Wait(TimeSpan.FromDays(6));
        // One step is expected for each patient who has left, because two wins complete the first
        // step and no more.
        machine.BeforeEachChangeOfTheDisk(() => CheckFile(steps: 1));
        Treatments.OpenLostPopup();
        machine.StepUntil(() => Popups.Get<AnimalTreatmentLostPopup>() is { IsOpen: true });
        var farewell = Popups.Get<AnimalTreatmentLostPopup>()!;
        // The farewell is asked for three times: twice by closing and once directly. One lost
        // picture and one present must come of it.
        farewell.Close();
        farewell.Close();
        Treatments.SendHomeIll();
        machine.StepUntil(() => Popups.Get<RewardPopup>() is { IsOpen: true });
        Assert.Equal([new(1, false)], Account.GetAnimalTreatmentStickerProgress());
        Assert.Equal(Prices[0].Coins, Account.GetPlayerCoins());
    }

    /// <summary>Each patient gets its time, and only one comes at a visit.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(21)]
    [InlineData(365)]
    public void WhoSeldomComesMissesPatientsButIsNeverOverrun(int daysBetween)
    {
        // At least six visits, however far apart. With 365 days between them the bound is 2190,
        // which gives visits on days 0 to 1825; with 21 days it is 300, which gives fifteen.
        for (var day = 0; day < Math.Max(300, 6 * daysBetween); day += daysBetween)
        {
            var before = arrivals.Count;
            Visit(levels: 0);
            Assert.InRange(arrivals.Count - before, 0, 1);
            clock.Wait(TimeSpan.FromDays(daysBetween));
        }

        // Whoever stays away gets fewer patients, but no number is skipped: the next one to come
        // is the next in the row.
        Assert.Equal(Enumerable.Range(1, arrivals.Count), arrivals);
        Assert.True(arrivals.Count > 2);
        Assert.Equal(0, Account.GetPlayerCoins());
    }

    /// <summary>A treatment that began while the clock was wrong lasts no year, and nothing is paid again.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    [InlineData(365)]
    [InlineData(-365)]
    public void AWrongClockHoldsNobodyUp(int daysWrong)
    {
        Visit(levels: 0);
        clock.Wait(TimeSpan.FromDays(2));
        // The clock goes wrong in the middle of a treatment. The visit that follows wins levels
        // and stores times by it, and then the game starts again with the right time.
        clock.Error = TimeSpan.FromDays(daysWrong);
        Visit(levels: 2);
        clock.Error = default;
        Restart();
        for (var day = 0; day < 60; day++)
        {
            Visit(levels: 2);
            clock.Wait(TimeSpan.FromDays(1));
        }

        Assert.Equal(Enumerable.Range(1, arrivals.Count), arrivals);
        Assert.InRange(arrivals.Count, 4, 7);
        var cured = Account.GetAnimalTreatmentStickerProgress().Count(picture => picture.IsFinished);
        // The division drops the first two presents, as seven patients bring at most 707 coins
        // with them. Five cured patients give 50,505 / 10,000 = 5. Both bounds are the same, so
        // this asks for equality.
        Assert.InRange(Account.GetPlayerCoins() / Prices[2].Coins, cured, cured);
    }

    /// <summary>The game was minimised for days, with the question open whether to play.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoComesWhenThePlayerLeavesForALevelWaitsInTheClinic(bool isFirst)
    {
        // Either the unlocking or the pause between patients is what the player waits for. Both
        // are dated now, so the wait has just begun in either case and ends during the 60 days.
        Account.SetAnimalTreatmentUnlocked(!isFirst);
        Account.SetAnimalTreatmentUnlockTime(clock.GetUtcNow().UtcDateTime);
        Account.SetLastStartedAnimalTreatment(clock.GetUtcNow().UtcDateTime);
        Treatments.CheckFinishedLevel();
        ServiceManager.GetService<StartPopupService>().ShowPopup();
        machine.StepUntil(() => Popups.Get<StartPopup>() is { IsOpen: true });
        clock.Wait(TimeSpan.FromDays(60));
        machine.Host.Step(2);
        Popups.Get<StartPopup>()!.Node.GetAllInChildren<PLButton>().Single(button => button.IsMainChoice).Button.Click();
        machine.StepUntil(() => ServiceManager.GetService<LoadingScreenService>().LoadingScreen.IsActive);
        // Time goes on behind the loading screen, so the patient is due just as the player leaves.
        // The tutorial must not open in the level, but it must come after the return.
        clock.Wait(TimeSpan.FromSeconds(1));
        machine.StepUntil(() => machine.SceneName == SceneNames.Minigame);
        Assert.False(Popups.IsOpenOrPending<AnimalTreatmentTutorialPopup>());

        ServiceManager.GetService<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        machine.StepUntil(Popups.IsOpenOrPending<AnimalTreatmentTutorialPopup>);
    }

    /// <summary>
    /// Used for the first start and for every restart. The rewards and the handler are set on the
    /// services just started, so they have to be set again each time.
    /// </summary>
    private void Start()
    {
        machine.StartServices();
        Account.SetFirstVideoPlayed(true);
        Account.SetFinishedCutscenes([0]);
        Account.SetAvailableCutscenes([]);
        Account.SetFinishedTutorialParts([1, 2, 3, 4]);
        ServiceManager.GetService<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        machine.WaitForClinic();
        machine.StepSeconds(3);
        foreach (var (package, coins) in Prices)
        {
            var rewards = ServiceManager.GetService<RewardService>().GetRewardsWithCost("com.vostrel.pelorin.animal" + package)!.Rewards;
            rewards.Clear();
            rewards.Add(new(RewardType.SoftCurrency, coins, DisplayType.SmallItem));
        }

        Treatments.OnAnimalTreatmentStart += patient =>
        {
            // Only the last entry is compared. A patient who returned after another would be
            // listed again and break the order that the tests check.
            if (arrivals.LastOrDefault() != patient.Id)
            {
                arrivals.Add(patient.Id);
            }
        };
    }

    private void Restart()
    {
        machine.Quit();
        Start();
    }

    /// <summary>The player comes into the clinic, sees to everything that opens, and plays for the patient.</summary>
    private void Visit(int levels)
    {
        Arrive();
        // Stops early when the treatment ends, so that no level is won without a patient.
        for (; levels > 0 && Account.IsAnimalTreatmentInProgress(); levels--)
        {
            TreatedPatient.WinLevel();
            Arrive();
        }
    }

    private void Arrive()
    {
        Treatments.CheckFinishedLevel();
        clock.Wait(TimeSpan.FromSeconds(1));
        machine.Host.Step(2);
        // A full step whose present has not been fetched needs the start popup, where the present
        // is handed out. A finished treatment is left out, as it has its own popup.
        if (Treatments.GetProgressCurrentStep() == 100 && !Treatments.ChallengeIsFinished())
        {
            Treatments.OpenStartPopup();
        }

        // An answer may bring up the next popup, such as a present, so this goes on until none is
        // open or waiting.
        while (Popups.HasOpenOrPendingPopups())
        {
            machine.StepUntil(() => Popups.GetModule().CurrentPopup is PopupBase { IsOpen: true });
            Answer((PopupBase)Popups.GetModule().CurrentPopup!);
        }
    }

    private void Answer(PopupBase popup)
    {
        // At 100 percent the main button fetches the present. Otherwise it would lead into a
        // level, so the popup is closed instead.
        if (popup is AnimalTreatmentStartPopup && Treatments.GetProgressCurrentStep() == 100)
        {
            popup.Node.GetAllInChildren<PLButton>().Single(button => button.IsMainChoice).Button.Click();
        }
        else
        {
            popup.Close();
        }

        machine.StepUntil(() => !popup.IsClosing);
    }

    /// <param name="steps">So many were won with each patient who has left.</param>
    private void CheckFile(int steps)
    {
        // Read from the disk and not from the account, because this is what would be left if the
        // game were killed now.
        var blobs = new LocalSavegameFile(new DataFolder(machine.Folder), clock).Read().Blobs;
        // Before coins have been saved there is nothing to compare.
        if (!blobs.TryGetValue("PlayerCoins", out var coins))
        {
            return;
        }

        // Counts the pictures of patients who have left, also the lost ones. Each of them stands
        // for all the steps expected by the caller.
        var cured = blobs.TryGetValue("AnimalTreatmentStickerProgress", out var album) ? album.Read<List<AnimalTreatmentStickerProgress>>()!.Count : 0;
        var collected = blobs.TryGetValue("AnimalTreatmentProgress", out var treatment) ? treatment.Read<AnimalTreatmentProgress>().CollectedRewards : [];
        var fullPages = blobs.TryGetValue("CollectedAlbumPage", out var pages) ? pages.Read<List<string>>()!.Count : 0;
        // With three steps, two patients gone and the first present of a third collected, this is
        // 1 * 3 + 100 * 2 + 10,000 * 2 = 20,203. A present noted without its coins, or coins
        // without the note, changes one side alone.
        var owed = Prices[..steps].Sum(price => price.Coins * (cured + collected.Count(package => package.EndsWith(price.Package, StringComparison.Ordinal))))
            + fullPages * Prices[3].Coins;
        Assert.Equal(owed, coins.Read<int>());
    }
}
