namespace Pelorin.Tests.LiveOps;

/// <summary>The parrot moves in with the first purchase, and has a present every few hours.</summary>
public sealed class ParrotTests : IDisposable
{
    private readonly DailyPlayer player = new(new(2027, 3, 3, 9, 0, 0, DateTimeKind.Utc));

    private static PlayerAccountService Account => DailyPlayer.Account;

    private static FirstPaymentBonusService Bonus => StartedGame.Get<FirstPaymentBonusService>();

    private static CharacterMovement? Parrot => StartedGame.Get<CharacterService>().GetCharacterFromId(CharacterId.ParrotFirstPayment);

    private Button Pin => player.Machine.Runtime.FindAll<Button>().Single(button => button.Node.Parent?.Name == "parrot's pin");

    public void Dispose() => player.Dispose();

    [Fact]
    public void ComesWithTheFirstPurchaseAndPaysEverySixHours()
    {
        Assert.Contains(typeof(FirstPaymentBonusPopup), player.Arrive());
        Assert.False(Parrot is { Node.ActiveInHierarchy: true });
        Assert.True(Pin.Node.ActiveInHierarchy);

        var payment = StartedGame.Get<PLPaymentService>();
        payment.Run(payment.EmulatePurchase("com.vostrel.pelorin.diamonds_1"));
        player.Machine.StepSeconds(4);
        player.Arrive();
        Assert.True(Parrot!.Node.ActiveInHierarchy);

        Assert.Equal(1, Fetch());
        Assert.Equal(0, Fetch());
        player.Sleep(0.24);
        Assert.Equal(0, Fetch());
        player.Sleep(0.02);
        Assert.Equal(1, Fetch());
        Assert.Empty(player.Faults);
    }

    [Fact]
    public void TheSheetMayNameSomebodyElse()
    {
        player.Start();
        StartedGame.Get<ConfigWrapper>().GetFirstPaymentConfig().CharacterId = CharacterId.Dog;
        Account.SetIsPaymentUser(true);
        player.Arrive();

        StartedGame.Get<CharacterService>().GetCharacterFromId(CharacterId.Dog)!.Node.Get<CharacterClickHandler>()!.OnTap();
        Assert.Contains(typeof(RewardPopup), player.Arrive());
    }

    /// <returns>Presents.</returns>
    private int Fetch()
    {
        Bonus.FirstPaymentItemClicked();
        return player.Arrive().Count(popup => popup == typeof(RewardPopup));
    }
}
