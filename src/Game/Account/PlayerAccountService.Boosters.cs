/*
 * Keeps two kinds of stock in the saved account: one number for each booster, and one list for all
 * start powerups. Boosters are read and written under a key made from their name, and
 * BoosterService is told of each new amount. Start powerups change only through
 * ChangeStartPowerups, both when chosen ones go into a level and when new ones are gained, so
 * saving and events happen in one place.
 */
namespace Pelorin;

/// <summary>Stocks of what helps in a level: boosters, and powerups to begin with.</summary>
public sealed partial class PlayerAccountService
{
    /// <summary>Raised for each kind after any of them changed.</summary>
    public event Action<StartPopupPowerup>? EventStartPowerupChanged;

    /// <summary>What the player has chosen for the next level. Not saved.</summary>
    public List<StartPopupPowerupType> ActiveStartPopupPowerups { get; set; } = [];

    public int GetAvailableBoosters(BoosterType booster) =>
        GenericGet(StockOf(booster), StartAmountOf(booster), amount => SetAvailableBoosters(amount, booster));

    public void SetAvailableBoosters(int boosterAmount, BoosterType booster)
    {
        GenericSet(StockOf(booster), boosterAmount, save: true);
        // Amounts can be set before BoosterService is registered, and then there is nobody to
        // tell.
        if (ServiceManager.HasService<BoosterService>())
        {
            ServiceManager.GetService<BoosterService>().BoosterAmountChanged(booster, boosterAmount);
        }
    }

    public void IncreaseAvailableBoosters(int boosterAmount, BoosterType booster) =>
        SetAvailableBoosters(boosterAmount + GetAvailableBoosters(booster), booster);

    /// <summary>Gives a new player the first ones.</summary>
    public void SetStandardAvailableBoosters()
    {
        // The results are dropped on purpose: the reading itself hands GenericGet the start amount
        // and the callback that stores it.
        GetAvailableBoosters(BoosterType.Hammer);
        GetAvailableBoosters(BoosterType.ColorBang);
        GetAvailableBoosters(BoosterType.CrystalBall);
    }

    public List<StartPopupPowerup> GetStartPopupPowerups() =>
        GenericGet("StartPopupPowerups", SetStandardStartPopupPowerups());

    /// <summary>
    /// Throws if the list has no entry of this type, so a type needs an entry even when its amount
    /// is zero.
    /// </summary>
    public StartPopupPowerup GetSpecificStartPopupPowerup(StartPopupPowerupType type) =>
        GetStartPopupPowerups().First(powerup => powerup.Type == type);

    /// <summary>Takes the chosen ones out of the stock, as they go into the level.</summary>
    public void SetStartPopupPowerups()
    {
        var isFree = ServiceManager.GetService<BuffService>().IsBuffActive(BuffType.AutomaticStartPowerups);
        // With the buff active each chosen powerup changes by 0, otherwise by -1: a stock of 3
        // stays 3 or becomes 2. The events are raised either way.
        ChangeStartPowerups(ActiveStartPopupPowerups.Select(type => new PowerupWithAmount(isFree ? 0 : -1, type)));
        // Emptied so that the same choice isn't taken out of the stock again for the following
        // level.
        ActiveStartPopupPowerups = [];
    }

    /// <summary>Adds to the stock.</summary>
    public void SetStartPopupPowerups(List<PowerupWithAmount> gainedStartPowerups) => ChangeStartPowerups(gainedStartPowerups);

    /// <summary>What a new player has.</summary>
    public List<StartPopupPowerup> SetStandardStartPopupPowerups() =>
    [
        new(StartPopupPowerupType.Dynamite, Constants.StartDynamiteAmount),
        new(StartPopupPowerupType.CrossColorChangerAndColorBomb, Constants.StartCrossColorChangerAndColorBombAmount),
        new(StartPopupPowerupType.ColorBang, Constants.StartColorBang),
    ];

    private void ChangeStartPowerups(IEnumerable<PowerupWithAmount> changes)
    {
        var powerups = GetStartPopupPowerups();
        foreach (var (amount, type) in changes)
        {
            // The type has to be in the list already: FindIndex gives -1 for an unknown one, and
            // the next line would throw.
            var place = powerups.FindIndex(powerup => powerup.Type == type);
            powerups[place] = powerups[place] with { Amount = powerups[place].Amount + amount };
        }

        // Saved once after all changes, and before the events, so listeners that read the account
        // find the new amounts.
        GenericSet("StartPopupPowerups", powerups, save: true);
        foreach (var powerup in powerups)
        {
            EventStartPowerupChanged?.Invoke(powerup);
        }
    }

    /// <summary>
    /// Makes keys such as AvailableHammer. The enum member's name is part of the key, so renaming a
    /// member would leave the saved stock behind under the old one.
    /// </summary>
    private static string StockOf(BoosterType booster) => $"Available{booster}";

    private static int StartAmountOf(BoosterType booster) => booster switch
    {
        BoosterType.None => 0,
        BoosterType.Hammer => Constants.StartHammerAmount,
        BoosterType.ColorBang => Constants.StartMagicHandAmount,
        BoosterType.CrystalBall => Constants.StartCrystalBallAmount,
        _ => throw new ArgumentOutOfRangeException(nameof(booster), booster, null),
    };
}
