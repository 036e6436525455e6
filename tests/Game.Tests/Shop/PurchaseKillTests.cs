/*
 * Copies the machine before each rename on its disk while three purchases run, then starts every
 * copy as if the game had been killed at that moment. OwnedIn starts a copy and reads the player's
 * goods, which must be one of the states allowed for that moment. Each copy is then quit and
 * started again, and the second reading must equal the first, so nothing is handed out twice.
 */
using Pelorin.Tests.Savegame;

namespace Pelorin.Tests.Shop;

/// <summary>Whenever the game is killed, the next start has the goods once, and the price is paid once.</summary>
public sealed class PurchaseKillTests
{
    private const string Diamonds = "com.vostrel.pelorin.diamonds_2";
    private const string Season = "com.vostrel.pelorin.seasonpass1";
    private const string Coins = "com.vostrel.pelorin.coins_1";

    [Fact]
    public void BeforeEachFileThatChanges()
    {
        using var machine = new Machine();
        var killed = new List<(Machine Machine, bool HasPaid)>();
        var hasPaid = false;
        var account = machine.Start();
        account.SetPlayerCoins(0);
        account.SetPlayerDiamonds(100);
        // The tuple takes the value of hasPaid at the rename, so copies made during the first Pay
        // count as unpaid.
        machine.BeforeEachChangeOfTheDisk(() => killed.Add((machine.Copy(), hasPaid)), step: "rename");

        Pay(machine, Diamonds);
        hasPaid = true;
        killed.Add((machine.Copy(), hasPaid));
        machine.StepSeconds(1);
        Assert.True(StartedGame.Get<RewardService>().TryBuy(Coins, RewardPopupSource.PremiumShop));
        machine.StepSeconds(1);
        killed.Add((machine.Copy(), hasPaid));
        Pay(machine, Season);
        machine.StepSeconds(1);
        killed.Add((machine.Copy(), hasPaid));

        // Three copies are added by hand, so the disk hook must have made at least four.
        Assert.True(killed.Count > 6, $"{killed.Count} steps are too few for two purchases.");
        Parallel.ForEach(killed, new ParallelOptions { MaxDegreeOfParallelism = 4 }, moment =>
        {
            // 100 + 275 diamonds make 375, 25 of them buy 750 coins, and the season adds one
            // track. Once the click has returned, (100, 0, 0) is no longer allowed.
            using var copy = moment.Machine;
            (int Diamonds, int Coins, int Tracks)[] allowed = moment.HasPaid ? [(375, 0, 0), (350, 750, 0), (350, 750, 1)] : [(100, 0, 0), (375, 0, 0)];
            var first = OwnedIn(copy);
            Assert.Contains(first, allowed);
            copy.Quit();
            Assert.Equal(first, OwnedIn(copy));
        });
    }

    internal static void Pay(Machine machine, string package)
    {
        StartedGame.Get<PLPaymentService>().Purchase(package);
        machine.StepSeconds(1);
        StartedGame.Get<PLPopupService>().Get<StorePopup>()!.Node.GetAllInChildren<Button>().Single(button => button.Node.Name == "green").Click();
    }

    private static (int Diamonds, int Coins, int Tracks) OwnedIn(Machine machine)
    {
        machine.StartServices();
        machine.Host.Step(5);
        var account = Machine.Account;
        Assert.Equal(account.GetPlayerDiamonds() != 100, account.GetIsPaymentUser());
        return (account.GetPlayerDiamonds(), account.GetPlayerCoins(), account.GetTracksAhead().Count);
    }
}
