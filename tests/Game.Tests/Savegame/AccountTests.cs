/*
 * Checks the player's account and currencies inside the whole game, started on a headless host.
 * The constructor starts the game, lets it run 60 steps and then fetches the account service from
 * ServiceManager. xUnit builds a new instance of the class for each test, so that start is
 * repeated before every one of them.
 */
using Pelorin.BubbleMinigame.Rules;
using Pelorin.PelorinConfig;
using Pelorin.Manager;
using Pelorin.UI.MainUI;
using Vostrel.Engine.Hosts;
using Vostrel.Services;

namespace Pelorin.Tests.Savegame;

public sealed class AccountTests
{
    private readonly PlayerAccountService account;

    public AccountTests()
    {
        var host = new HeadlessHost();
        PelorinGame.Start(host.Runtime);
        host.Step(60);
        account = ServiceManager.GetService<PlayerAccountService>();
    }

    [Fact]
    public void WhatIsReadBelongsToTheReader()
    {
        account.SetFinishedLevels([1, 2]);
        // The returned list is changed without being set again, so the stored one must not be the
        // same object.
        account.GetFinishedLevels().Add(3);
        Assert.Equal([1, 2], account.GetFinishedLevels());

        account.SetPLAssetData(new() { Name = "Sofa", Variant = 1 }, saveAssets: false);
        account.GetPLAssetData("Sofa")!.Variant = 2;
        Assert.Equal(1, account.GetPLAssetData("Sofa")!.Variant);

        // By default, "with" copies a record's members but not the list behind FinishedLevelIds,
        // so a shared list could leak the 201 into the stored progress.
        account.SetAnimalTreatmentProgress(account.GetStandardAnimalTreatmentProgress() with { AnimalTreatmentId = 1 });
        account.GetAnimalTreatmentProgress().FinishedLevelIds.Add(201);
        Assert.Empty(account.GetAnimalTreatmentProgress().FinishedLevelIds);
    }

    [Fact]
    public void GiftsComeOnTopOfWhatANewPlayerHas()
    {
        // Expected amounts start from the configured ones, so the test holds when those are
        // changed. SetStartPopupPowerups is expected to add its 2 to the start amount, despite its
        // name.
        var constants = ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate();
        account.IncreasePlayerCoins(10);
        account.IncreaseAvailableBoosters(1, BoosterType.ColorBang);
        account.SetStartPopupPowerups([new(2, StartPopupPowerupType.ColorBang)]);

        Assert.Equal(constants.StartPlayerCoins + 10, account.GetPlayerCoins());
        Assert.Equal(constants.StartMagicHandAmount + 1, account.GetAvailableBoosters(BoosterType.ColorBang));
        Assert.Equal(constants.StartColorBang + 2, account.GetSpecificStartPopupPowerup(StartPopupPowerupType.ColorBang).Amount);
    }

    [Fact]
    public void APriceIsTakenOnlyFromThoseWhoHaveIt()
    {
        var currencies = ServiceManager.GetService<CurrencyService>();
        var changes = new List<(CurrencyType, int)>();
        account.SetPlayerCoins(50);
        // Subscribed after the coins were set, so the list holds nothing but what the subtractions
        // report.
        currencies.OnPlayerCurrencyChange += (type, amount) => changes.Add((type, amount));

        currencies.SubtractCurrency(CurrencyType.Coins, 51);
        Assert.Empty(changes);

        // The reported number is the new balance, here 0, and not the 50 taken. The refused 51
        // before it reported nothing at all.
        currencies.SubtractCurrency(CurrencyType.Coins, 50);
        Assert.Equal([(CurrencyType.Coins, 0)], changes);
        Assert.Equal(0, account.GetPlayerCoins());
    }
}
