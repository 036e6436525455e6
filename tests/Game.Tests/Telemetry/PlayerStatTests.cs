/*
 * Checks how player totals are packed into text and how the running game counts and keeps them.
 * The first test needs only SavedTotals; the second starts a machine, counts directly and through
 * a notifier, and reads the sum after a restart.
 */
namespace Pelorin.Tests.Telemetry;

public sealed class PlayerStatTests
{
    [Fact]
    public void TotalsAreSavedInFourteenBytesEach()
    {
        var piggyBank = new StatIdentifier(StatAction.Payout, StatTarget.PiggyBank, 1);
        var text = SavedTotals.Write(new Dictionary<StatIdentifier, long> { [piggyBank] = 250 });
        // Two bytes hold action and target, four the id 1, and eight the total 250, which is FA;
        // low bytes come first.
        Assert.Equal("25070100 0000FA00 00000000 0000".Replace(" ", ""), Convert.ToHexString(Convert.FromBase64String(text)));

        var many = Enumerable.Range(1, 5).ToDictionary(id => new StatIdentifier(StatAction.Play, StatTarget.Cutscene, id), id => id * 7L);
        // Five records make 70 bytes and so 96 characters of Base64, which breaks its lines after
        // 76.
        Assert.Equal("\r\n", SavedTotals.Write(many)[76..78]);
        Assert.Equal(many, SavedTotals.Read(SavedTotals.Write(many)));

        // A record that breaks off is left out; of garbage nothing is left.
        var broken = Convert.ToBase64String([.. Convert.FromBase64String(text), 1, 2, 3, 4, 5, 6]);
        Assert.Equal([piggyBank], SavedTotals.Read(broken).Keys);
        Assert.Empty(SavedTotals.Read("no such text"));
    }

    [Fact]
    public void WhatIsDoneIsCountedForGoodAndAWrongCountBreaksNothing()
    {
        using var machine = new Machine();
        machine.StartServices();
        var coins = new StatIdentifier(StatAction.LevelFinishedWithRewardCoin, StatTarget.Level, 4);
        Counts.OnGameStatNotification(coins, 30, true, 0, 0, null);
        Counts.OnGameStatNotification(coins, 12, true, 0, 0, null);
        // A direct caller gets the exception; through the notifier below a wrong count must
        // neither throw nor spoil the next one.
        Assert.Throws<ImproperStatException>(() => Counts.OnGameStatNotification(coins with { Id = -1 }, 1, true, 0, 0, null));
        Assert.Throws<ImproperStatException>(() => Counts.OnGameStatNotification(coins with { Target = default }, 1, true, 0, 0, null));

        var notifier = ServiceManager.Register<Careless>();
        Counts.OnAfterSceneChanged();
        // The second change of scene must not subscribe to the notifier again, or its single count
        // would be added twice.
        Counts.OnAfterSceneChanged();
        notifier.Tell(coins with { Action = default });
        notifier.Tell(coins);
        machine.Quit();

        machine.StartServices();
        // 30 and 12 from the direct calls and 1 from the notifier, read after a restart.
        Assert.Equal(43, Counts.GameStats[coins]);
    }

    private static PLPlayerStatService Counts => ServiceManager.GetService<PLPlayerStatService>();

    private sealed class Careless : IStatNotifier, IService
    {
        public event PlayerStatArgs? EventPlayerActionDone;

        public void Tell(StatIdentifier identifier) => EventPlayerActionDone!.Invoke(identifier, 1);
    }
}
