/*
 * Checks that faulty reward rows do not drag down the good ones. Damage hooks into the start and
 * alters the reward rows as soon as the ConfigWrapper reports that it is initialized, so that the
 * RewardService builds its packages from the damaged sheet. The test then looks at the packages
 * and pays out two of them.
 */
namespace Pelorin.Tests.Shop;

/// <summary>A sheet comes from a server. Whatever is wrong with it must cost one package, not the game.</summary>
public sealed class DamagedRewardTests : IDisposable
{
    private readonly Machine machine = new();

    private static RewardService Rewards => ServiceManager.GetService<RewardService>();

    public void Dispose() => machine.Dispose();

    [Fact]
    public void TheRestOfTheSheetIsStillGood()
    {
        var account = machine.Start(() => ServiceManager.GetService<LoadingService>().EventServiceInitialized += Damage);
        var coins = account.GetPlayerCoins();

        Assert.False(Rewards.Rewards.ContainsKey("broken"));
        Assert.Single(Rewards.Rewards["doubled"].Rewards);
        Rewards.PayOutNoPopup("with an empty box", RewardPopupSource.Gift);
        Rewards.PayOutNoPopup("unknown", RewardPopupSource.Gift, () => Assert.Fail("Nothing was paid."));

        // 30 and 40 coins arrive. The null entry and the box without a matching row between them
        // are passed over.
        Assert.Equal(coins + 70, account.GetPlayerCoins());
    }

    private static void Damage(IInitializeableService initialized)
    {
        if (initialized is not ConfigWrapper sheets)
        {
            return;
        }

        var rows = (IList<RewardTemplate>)sheets.GetAllRewardConfigs();
        // The matches are copied to a list first, because removing rows while enumerating them
        // would throw.
        foreach (var row in rows.Where(row => row.Identifier.Contains("heartbox")).ToList())
        {
            rows.Remove(row);
        }

        // Standing first, the unreadable row would stop the rest if its error were not contained.
        rows.Insert(0, new() { Identifier = "broken", Rewards = "[{" });
        rows.Add(new() { Identifier = "doubled", Rewards = """[{"Identifier":6,"Value":1}]""" });
        // The second row of the same name is empty. The one reward found by the test shows that
        // the first row wins.
        rows.Add(new() { Identifier = "doubled", Rewards = "[]" });
        rows.Add(new()
        {
            Identifier = "with an empty box",
            Rewards = """[{"Identifier":6,"Value":30},{"Identifier":22,"Value":2},null,{"Identifier":6,"Value":40}]""",
        });
    }
}
