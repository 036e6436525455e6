using Pelorin.Payment;
using Pelorin.UI.MainUI;
using Vostrel.Engine.Json;

namespace Pelorin.LevelLab.Months;

/// <summary>What the sheets of the game give and take.</summary>
internal sealed class Economy
{
    private readonly int[] loginCoins;

    public Economy()
    {
        Constants = Read<GameConstantTemplate>("GameConstants")[0];
        Looks = [.. Read<PLAssetTemplate>("PLAssets").DistinctBy(thing => thing.GroupId == 0 ? -thing.Id : thing.GroupId)
            .SelectMany(thing => thing.Currencies).Where(look => look.CurrencyType == CurrencyType.Coins).Select(look => look.Price).Order()];
        var rewards = Read<RewardTemplate>("Rewards").ToDictionary(row => row.Identifier, row => row.RewardList);
        loginCoins = [.. Read<DailyLoginTemplate>("DailyLogin").OrderBy(row => row.Day).Select(row =>
            rewards[row.RewardIdentifier].Where(reward => reward.Identifier == RewardType.SoftCurrency).Sum(reward => reward.Value))];
    }

    public GameConstantTemplate Constants { get; }

    /// <summary>Prices of all that can be had for coins in the clinic, the cheapest first.</summary>
    public int[] Looks { get; }

    /// <summary>For coming on a day, if the player has come on all before it.</summary>
    public int CoinsOnDay(int day) => loginCoins[day % loginCoins.Length];

    private static List<T> Read<T>(string sheet) =>
        JsonText.Read<List<T>>(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "content", "sheets", sheet + ".json")), JsonRules.AnyCase) ?? [];
}
