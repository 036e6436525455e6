namespace Pelorin.Tests.LiveOps;

/// <summary>Whenever players come, and whatever their clocks show: everything begins, pays once and ends.</summary>
public sealed class PresentYearTests
{
    private static readonly Type[] MayComeAgain = [typeof(RewardPopup), typeof(LootboxPopup)];

    private static readonly DateTime NewYear = new(2027, 1, 1, 9, 0, 0, DateTimeKind.Utc);

    private static PlayerAccountService Account => DailyPlayer.Account;

    [Theory]
    [InlineData("daily", 0)]
    [InlineData("buyer", 57)]
    [InlineData("weekends", 250)]
    public void AYear(string kind, int firstDay)
    {
        using var player = new DailyPlayer(NewYear.AddDays(firstDay));
        player.Uses = kind == "buyer" ? Buy : null;
        var (visits, presents, saturdays, baskets, sizeInFebruary) = (0, 0, 0, 0, 0L);
        for (var day = 0; day < 365; day++, player.Sleep())
        {
            if (kind == "weekends" && player.Now.DayOfWeek is not (DayOfWeek.Saturday or DayOfWeek.Sunday))
            {
                continue;
            }

            var popups = player.Arrive();
            Assert.Empty(popups.Except(MayComeAgain).GroupBy(popup => popup).Where(popup => popup.Count() > 1).Select(popup => $"{player.Now:d}: {popup.Key.Name} twice"));
            if (Account.GetFinishedLevels().Count >= 6)
            {
                visits++;
                presents += popups.Count(popup => popup == typeof(DailyLoginBonusPopup));
            }

            saturdays += player.Now.DayOfWeek == DayOfWeek.Saturday ? 1 : 0;
            baskets += popups.Count(popup => popup == typeof(HotDealsPopup));
            player.Play();
            if (kind == "buyer")
            {
                Account.SetPlayerDiamonds(500);
                Account.SetPlayerCoins(5000);
                Account.SetIsPaymentUser(true);
                StartedGame.Get<FirstPaymentBonusService>().FirstPaymentItemClicked();
            }

            if (day is > 30 and < 40)
            {
                sizeInFebruary = player.SavegameSize;
            }
        }

        Assert.Equal((visits, saturdays), (presents, baskets));
        Assert.Equal([1, 2, 3], Account.GetTriedStoryChallenges());
        Assert.False(Account.IsStoryChallengeInProgress());
        Assert.InRange(player.SavegameSize, 0, sizeInFebruary * 1.3);
        Assert.Empty(player.Faults);
    }

    private static void Buy(PopupBase popup)
    {
        if (popup is HotDealsPopup { Data: var basket })
        {
            StartedGame.Get<HotDealsService>().Buy(basket);
        }
    }
}
