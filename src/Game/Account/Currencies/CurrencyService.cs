namespace Pelorin.Manager;

/// <summary>Says what the player can afford, and takes the price.</summary>
public sealed class CurrencyService : Component, IService
{
    private readonly HashSet<CurrencyType> wrapped = [];

    /// <summary>Raised with the new amount.</summary>
    public event Action<CurrencyType, int>? OnPlayerCurrencyChange;

    /// <summary>A present is being given that is still to be opened.</summary>
    public bool IsWrapping { get; private set; }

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

    /// <summary>
    /// Sells something for the game's own money: whenever the game ends, the player has either paid and got it, or neither. Who
    /// has too little is led to the shop.
    /// </summary>
    /// <param name="currency">What is paid with.</param>
    /// <param name="price">How much of it.</param>
    /// <param name="give">Gives what is bought.</param>
    /// <returns>Whether it was bought.</returns>
    public bool TryBuy(CurrencyType currency, int price, Action give)
    {
        if (!CanAfford(currency, price))
        {
            ServiceManager.GetService<PLPaymentService>().OnShowBankWindow(currency);
            return false;
        }

        Account.SaveTogether(() =>
        {
            give();
            SubtractCurrency(currency, price);
            Account.Save();
        });
        return true;
    }

    /// <summary>Gives a present that is still to be opened: counters follow with <see cref="Unwrap"/>.</summary>
    public void GiveWrapped(Action give)
    {
        var isInsideAnother = IsWrapping;
        IsWrapping = true;
        try
        {
            give();
        }
        finally
        {
            IsWrapping = isInsideAnother;
        }
    }

    public void Unwrap()
    {
        foreach (var type in wrapped)
        {
            OnPlayerCurrencyChange?.Invoke(type, GetPlayerCurrency(type));
        }

        wrapped.Clear();
        ServiceManager.GetService<BuffService>().ShowActiveBuffs();
    }

    public Dictionary<int, int> GetCurrencyLoggingDictionary() => Account.GetCurrencyLoggingDictionary();

    private void PlayerCoinChanged(int amount) => Tell(CurrencyType.Coins, amount);

    private void PlayerStarChanged(int amount) => Tell(CurrencyType.Stars, amount);

    private void PlayerDiamondChanged(int amount) => Tell(CurrencyType.Diamonds, amount);

    private void Tell(CurrencyType type, int amount)
    {
        if (IsWrapping)
        {
            wrapped.Add(type);
        }
        else
        {
            OnPlayerCurrencyChange?.Invoke(type, amount);
        }
    }
}
