namespace Pelorin;

/// <summary>Stars, coins and diamonds. Listeners hear of the new amount before it is stored.</summary>
public sealed partial class PlayerAccountService
{
    /// <summary>More than anybody can spend, and less than what numbers can hold.</summary>
    private const int MostOfACurrency = 999_999_999;

    private Dictionary<int, int>? lastReported;

    public event Action<int>? OnPlayerStarChanged;

    /// <summary>Raised once the new amount is stored.</summary>
    public event Action? OnPlayerStarChangedWithoutValue;

    public event Action<int>? OnPlayerCoinChanged;

    public event Action<int>? OnPlayerDiamondsChanged;

    public int GetPlayerStars() => GenericGet("PlayerStars", Constants.StartPlayerStars, SetPlayerStars);

    public int GetPlayerCoins() => GenericGet("PlayerCoins", Constants.StartPlayerCoins, SetPlayerCoins);

    public int GetPlayerDiamonds() => GenericGet("PlayerDiamonds", Constants.StartPlayerDiamonds, SetPlayerDiamonds);

    public void SetPlayerStars(int starAmount)
    {
        OnPlayerStarChanged?.Invoke(starAmount);
        GenericSet("PlayerStars", starAmount, save: false);
        OnPlayerStarChangedWithoutValue?.Invoke();
        ReportCurrencies();
    }

    public void SetPlayerCoins(int coinAmount)
    {
        OnPlayerCoinChanged?.Invoke(coinAmount);
        GenericSet("PlayerCoins", coinAmount, save: false);
        ReportCurrencies();
    }

    public void SetPlayerDiamonds(int diamondAmount)
    {
        OnPlayerDiamondsChanged?.Invoke(diamondAmount);
        GenericSet("PlayerDiamonds", diamondAmount, save: true);
    }

    public void IncreasePlayerStars(int increase) => SetPlayerStars(Add(GetPlayerStars(), increase));

    public void DecreasePlayerStars(int decrease) => SetPlayerStars(GetPlayerStars() - decrease);

    public void IncreasePlayerCoins(int increase) => SetPlayerCoins(Add(GetPlayerCoins(), increase));

    public void IncreasePlayerDiamonds(int increase) => SetPlayerDiamonds(Add(GetPlayerDiamonds(), increase));

    /// <summary>All amounts by the number of their currency, as the statistics want them.</summary>
    public Dictionary<int, int> GetCurrencyLoggingDictionary() => new()
    {
        [(int)CurrencyType.Stars] = GetPlayerStars(),
        [(int)CurrencyType.Coins] = GetPlayerCoins(),
        [(int)CurrencyType.Diamonds] = GetPlayerDiamonds(),
    };

    private static int Add(int amount, int increase) => (int)Math.Min((long)amount + increase, MostOfACurrency);

    /// <summary>Diamonds alone are no reason: they go along with the next coins or stars.</summary>
    private void ReportCurrencies()
    {
        var amounts = GetCurrencyLoggingDictionary();
        if (lastReported == null || amounts.Any(amount => lastReported[amount.Key] != amount.Value))
        {
            ServiceManager.GetService<PLGameStatsService>().LoggingHandler.LogCurrency(amounts, forced: false);
            lastReported = amounts;
        }
    }
}
