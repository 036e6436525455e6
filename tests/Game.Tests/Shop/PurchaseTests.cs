namespace Pelorin.Tests.Shop;

/// <summary>Players get what they pay for, once, whatever they click and whatever the store does.</summary>
public sealed class PurchaseTests
{
    private const string Package = "com.vostrel.pelorin.diamonds_2";
    private const int Diamonds = 275;

    private readonly PopupStage stage = new();
    private readonly int diamondsBefore;
    private readonly List<string> ends = [];

    public PurchaseTests()
    {
        diamondsBefore = Account.GetPlayerDiamonds();
        Payment.EventPaymentSuccessfully += _ => ends.Add("success");
        Payment.EventPurchaseCanceled += () => ends.Add("canceled");
        Payment.EventPaymentError += ends.Add;
    }

    private static PLPaymentService Payment => StartedGame.Get<PLPaymentService>();

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    private int Bought => Account.GetPlayerDiamonds() - diamondsBefore;

    [Fact]
    public void WhatIsBoughtIsThereAndShown()
    {
        Assert.True(Payment.IsWorking);
        Assert.Equal("€4.99", Payment.GetStorePackageDefinition(Package)?.LocalizedPriceString);

        Payment.Purchase(Package);
        stage.Look("store");
        ClickInStore("green");

        Assert.Equal(["success"], ends);
        Assert.Equal(Diamonds, Bought);
        Assert.True(Account.GetIsPaymentUser());
        Assert.Equal([typeof(RewardPopup)], stage.Popups.GetActivePopups().Select(popup => popup.GetType()));
        Assert.Empty(stage.Game.Faults);
    }

    [Fact]
    public void PiggyBank()
    {
        Account.SetFinishedLevels([.. Enumerable.Range(1, 10)]);
        for (var level = 0; level < 12; level++)
        {
            Account.IncreaseCurrentPiggyBankAmount();
        }

        stage.Popups.OpenPopup<PiggyBankPopup>();
        stage.Look("piggy-bank");
        stage.Strike(Key.Enter);
        stage.Game.StepSeconds(1);
        stage.Look("payment-wait");
        ClickInStore("green");
        Assert.Equal(160, Bought);
        Assert.Equal(100, Account.GetCurrentPiggyBankAmount());
    }

    private void ClickInStore(string button)
    {
        stage.Click(stage.Popups.Get<StorePopup>()!.Node.GetAllInChildren<Button>().Single(control => control.Node.Name == button));
        stage.Game.StepSeconds(1);
    }
}
