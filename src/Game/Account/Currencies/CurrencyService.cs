namespace Pelorin.Manager;

/// <summary>Says what the player can afford, and takes the price.</summary>
public sealed class CurrencyService : Component, IService
{
    /// <summary>Raised with the new amount.</summary>
    public event Action<CurrencyType, int>? OnPlayerCurrencyChange;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public void OnAllRegistered()
    {
        Account.OnPlayerCoinChanged += PlayerCoinChanged;
        Account.OnPlayerStarChanged += PlayerStarChanged;
        Account.OnPlayerDiamondsChanged += PlayerDiamondChanged;
    }

    public void OnUnRegister()
    {
        Account.OnPlayerCoinChanged -= PlayerCoinChanged;
        Account.OnPlayerStarChanged -= PlayerStarChanged;
        Account.OnPlayerDiamondsChanged -= PlayerDiamondChanged;
    }

    public int GetPlayerCurrency(CurrencyType type) => type switch
    {
        CurrencyType.Stars => Account.GetPlayerStars(),
        CurrencyType.Coins => Account.GetPlayerCoins(),
        CurrencyType.Diamonds => Account.GetPlayerDiamonds(),
        _ => 0,
    };

    public bool CanAfford(CurrencyType currencyType, int amountToSubtract) =>
        GetPlayerCurrency(currencyType) - amountToSubtract >= 0;

    /// <summary>Takes nothing when it is more than the player has.</summary>
    public void SubtractCurrency(CurrencyType currencyType, int amountToSubtract)
    {
        if (!CanAfford(currencyType, amountToSubtract))
        {
            Log.Error($"[CurrencyService] Currency {currencyType} with amount: {amountToSubtract} was invalid.");
            return;
        }

        Action<int> change = currencyType switch
        {
            CurrencyType.Stars => Account.IncreasePlayerStars,
            CurrencyType.Coins => Account.IncreasePlayerCoins,
            CurrencyType.Diamonds => Account.IncreasePlayerDiamonds,
            _ => throw new ArgumentOutOfRangeException(nameof(currencyType), currencyType, null),
        };
        change(-amountToSubtract);
    }

    public Dictionary<int, int> GetCurrencyLoggingDictionary() => Account.GetCurrencyLoggingDictionary();

    private void PlayerCoinChanged(int amount) => OnPlayerCurrencyChange?.Invoke(CurrencyType.Coins, amount);

    private void PlayerStarChanged(int amount) => OnPlayerCurrencyChange?.Invoke(CurrencyType.Stars, amount);

    private void PlayerDiamondChanged(int amount) => OnPlayerCurrencyChange?.Invoke(CurrencyType.Diamonds, amount);
}
