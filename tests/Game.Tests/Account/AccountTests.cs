/*
 * Checks the player's account and the currency and buff services that work on it, through a whole
 * game run by Machine. The constructor starts that game, and each test then writes to the account
 * and reads back what the rules make of it. Tests about persistence quit and start the machine
 * again; from then on they use the account that Start returned and fetch their services anew.
 */
namespace Pelorin.Tests.Savegame;

public sealed class AccountTests : IDisposable
{
    private readonly Machine machine = new();
    private PlayerAccountService account;

    public AccountTests() => account = machine.Start();

    /// <summary>
    /// Looked up at each use, so it needs a started machine and follows a restart.
    /// </summary>
    private static GameConstantTemplate Constants => ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate();

    public void Dispose() => machine.Dispose();

    [Fact]
    public void WhatIsReadBelongsToTheReader()
    {
        // Changing what a getter returned must not reach the savegame. This is tried on a list, on
        // an object and on a list inside a record, because a shallow copy would pass the second
        // and fail the third.
        account.SetFinishedLevels([1, 2]);
        account.GetFinishedLevels().Add(3);
        Assert.Equal([1, 2], account.GetFinishedLevels());

        account.SetPLAssetData(new() { Name = "Sofa", Variant = 1 }, saveAssets: false);
        account.GetPLAssetData("Sofa")!.Variant = 2;
        Assert.Equal(1, account.GetPLAssetData("Sofa")!.Variant);

        account.SetAnimalTreatmentProgress(account.GetStandardAnimalTreatmentProgress() with { AnimalTreatmentId = 1 });
        account.GetAnimalTreatmentProgress().FinishedLevelIds.Add(201);
        Assert.Empty(account.GetAnimalTreatmentProgress().FinishedLevelIds);
    }

    [Fact]
    public void GiftsComeOnTopOfWhatANewPlayerHas()
    {
        account.IncreasePlayerCoins(10);
        account.IncreaseAvailableBoosters(1, BoosterType.ColorBang);
        account.SetStartPopupPowerups([new(2, StartPopupPowerupType.ColorBang)]);

        // Expected amounts are built on the configured start values, so a change of balance does
        // not break the test.
        Assert.Equal(Constants.StartPlayerCoins + 10, account.GetPlayerCoins());
        // The booster's start amount is StartMagicHandAmount; StartColorBang belongs to the start
        // popup powerup of the same name.
        Assert.Equal(Constants.StartMagicHandAmount + 1, account.GetAvailableBoosters(BoosterType.ColorBang));
        Assert.Equal(Constants.StartColorBang + 2, account.GetSpecificStartPopupPowerup(StartPopupPowerupType.ColorBang).Amount);
    }

    /// <summary>Savegames may be older than one of the kinds.</summary>
    [Fact]
    public void APowerupOfAKindThatTheSavegameLacksIsKept()
    {
        // GenericSet writes the raw entry, here a list with Dynamite alone. Setting ColorBang must
        // then add an entry and not merely look for one to change.
        account.GenericSet("StartPopupPowerups", new List<StartPopupPowerup> { new(StartPopupPowerupType.Dynamite, 2) }, save: false);
        account.SetStartPopupPowerups([new(3, StartPopupPowerupType.ColorBang)]);
        Assert.Equal(3, account.GetSpecificStartPopupPowerup(StartPopupPowerupType.ColorBang).Amount);
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(0, -1)]
    public void APatientWhoseLevelsTheSavegameLacksHasWonNone(int saved, int treated)
    {
        // The saved object has an id and no lists, which must be read as empty lists. An id of 0
        // is read as -1, while 2 stays 2.
        account.GenericSet("AnimalTreatmentProgress", new { AnimalTreatmentId = saved }, save: false);
        var progress = account.GetAnimalTreatmentProgress();
        Assert.Equal(treated, progress.AnimalTreatmentId);
        Assert.Empty(progress.FinishedLevelIds);
        Assert.Empty(progress.CollectedRewards);
    }

    [Fact]
    public void APriceIsTakenOnlyFromThoseWhoHaveIt()
    {
        var currencies = ServiceManager.GetService<CurrencyService>();
        var changes = new List<(CurrencyType, int)>();
        // Set before subscribing, so that this change is not among those recorded.
        account.SetPlayerCoins(50);
        currencies.OnPlayerCurrencyChange += (type, amount) => changes.Add((type, amount));

        // One coin short: nothing is taken, not even in part, and nobody is told.
        currencies.SubtractCurrency(CurrencyType.Coins, 51);
        Assert.Empty(changes);

        currencies.SubtractCurrency(CurrencyType.Coins, 50);
        // The event carries the new balance, 50 - 50 = 0, and not the amount that was paid.
        Assert.Equal([(CurrencyType.Coins, 0)], changes);
        Assert.Equal(0, account.GetPlayerCoins());
    }

    [Fact]
    public void QuittingInALevelCostsALifeAndTheStepOfATreatment()
    {
        var treatment = ServiceManager.GetService<ConfigWrapper>().GetAllAnimalTreatmentTemplates()[0];
        var step = treatment.Steps[1];
        // The first step is complete and the second has one level won. Quitting in the second
        // step's last level must cost that one win and leave the first step whole.
        account.SetAnimalTreatmentProgress(account.GetStandardAnimalTreatmentProgress() with
        {
            AnimalTreatmentId = treatment.Id, FinishedLevelIds = [.. treatment.Steps[0], step[0]],
        });
        account.SetStartedLevel(step[^1]);
        machine.Quit();

        // The penalty shows after this start: the level marked as started costs one life, and the
        // mark goes back to -1.
        account = machine.Start();

        Assert.Equal((Constants.StartPlayerLifes - 1, -1), (account.GetPlayerLifes(), account.GetStartedLevel()));
        Assert.Equal(treatment.Steps[0], account.GetAnimalTreatmentProgress().FinishedLevelIds);
    }

    [Fact]
    public void ABuffIsExtendedEndsAndComesBackWithTheNextStart()
    {
        var buffs = ServiceManager.GetService<BuffService>();
        var told = new List<BuffCountdown>();
        buffs.OnToggleBuffActive += told.Add;
        buffs.ActivateBuff(BuffType.InfiniteLifes, 1);
        buffs.ActivateBuff(BuffType.InfiniteLifes, 1);
        // Two activations of one minute add up to at most 120 seconds, but only the first is
        // announced, with its 60. More than 60 seconds left proves the extension.
        Assert.Equal([new(BuffType.InfiniteLifes, 60)], told);
        Assert.InRange(buffs.GetRemainingTime(BuffType.InfiniteLifes), 61, 120);

        // While lifes are infinite the account reports the maximum, whatever number is set.
        account.SetPlayerLifes(1);
        Assert.Equal(account.GetMaxPlayerLifes(), account.GetPlayerLifes());
        machine.Quit();

        account = machine.Start();
        buffs = ServiceManager.GetService<BuffService>();
        // The buff is not expected right after the start, so the machine steps until it is back;
        // 121 seconds then outlast the 120 it can have at most.
        machine.StepUntil(() => buffs.IsBuffActive(BuffType.InfiniteLifes));
        machine.StepSeconds(121);
        Assert.False(buffs.IsBuffActive(BuffType.InfiniteLifes));
    }

    /// <summary>Also on top of one that runs.</summary>
    [Theory]
    [InlineData(0, 20, 15)]
    [InlineData(0, 10, 15)]
    [InlineData(15, 20, 15)]
    [InlineData(30, 20, 25)]
    [InlineData(0, 24 * 60, 15, true)]
    public void TheTimeOfABuffBeginsWhenItsPresentIsUnwrapped(int minutesBefore, int minutesClosed, int minutesLeft, bool closesGame = false)
    {
        var clock = new WrongClock();
        // The clock has to be in place before the game starts, hence the second Start after the
        // constructor's.
        machine.Prepare = platform => platform.Device.Clock = clock;
        machine.Start();
        var (buffs, presents) = (ServiceManager.GetService<BuffService>(), ServiceManager.GetService<CurrencyService>());
        if (minutesBefore > 0)
        {
            buffs.ActivateBuff(BuffType.DoubleCoins, minutesBefore);
        }

        // The activation is handed over as an action and must not count time before it is
        // unwrapped.
        presents.GiveWrapped(() => buffs.ActivateBuff(BuffType.DoubleCoins, 15));
        if (closesGame)
        {
            // Unwrap is not called on this path: the next start has to hand out the present, with
            // its full 15 minutes even after a day.
            machine.Quit();
            clock.Wait(TimeSpan.FromMinutes(minutesClosed));
            machine.Start();
            buffs = ServiceManager.GetService<BuffService>();
            machine.StepUntil(() => buffs.IsBuffActive(BuffType.DoubleCoins));
        }
        else
        {
            clock.Wait(TimeSpan.FromMinutes(minutesClosed));
            presents.Unwrap();
        }

        // With 30 minutes running and 20 passing, 10 are left and 15 come on top: 25. With only 15
        // running the old buff is over, so 15 remain. One second either way allows for the steps
        // between.
        Assert.InRange(buffs.GetRemainingTime(BuffType.DoubleCoins), 60 * minutesLeft - 1, 60 * minutesLeft + 1);
    }

    [Fact]
    public void ABuffThatBeginsAfterTheComputersSleepLastsAsLongAsAnyOther()
    {
        var buffs = ServiceManager.GetService<BuffService>();
        // A single step of eight hours plays the computer's sleep. A buff counted from a time
        // before it would be over at once.
        machine.Runtime.Step(TimeSpan.FromHours(8).TotalSeconds);
        buffs.ActivateBuff(BuffType.DoubleCoins, 15);
        machine.StepSeconds(60);
        Assert.True(buffs.IsBuffActive(BuffType.DoubleCoins));
    }

    [Fact]
    public void AToolCanPlayWithoutATrace()
    {
        account.SetFinishedLevels([1, 2, 3]);
        account.SetAllTutorialStuffAsFinished(dontSaveTutorial: true, setFinishedLevelsAndCutscenes: true);
        // While nothing is saved the account shows a made-up progress, level 0 alone; switching
        // DontSave off brings the real levels back.
        Assert.Equal([0], account.GetFinishedLevels());

        account.DontSave = false;
        Assert.Equal([1, 2, 3], account.GetFinishedLevels());

        account.SetCustomSaveFile(new() { ["PLAssets"] = """[{"Name": "Sofa", "Variant": 2}]""" });
        Assert.Equal(2, account.GetPLAssetData("Sofa")?.Variant);
    }
}
