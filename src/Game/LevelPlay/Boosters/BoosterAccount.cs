/*
 * Keeps the player's stock of boosters in the account, under one key for each type. Reading hands
 * GenericGet a start amount and a way to store it; writing saves, then tells the BoosterService if
 * there is one. Increasing is a read followed by a write, so it takes both paths.
 */
namespace Pelorin;

/// <summary>Boosters that the player owns.</summary>
public static class BoosterAccount
{
    extension(PlayerAccountService account)
    {
        public int GetAvailableBoosters(BoosterType booster) =>
            account.GenericGet(StockOf(booster), StartAmountOf(booster, account.Constants), amount => account.SetAvailableBoosters(amount, booster));

        public void SetAvailableBoosters(int boosterAmount, BoosterType booster)
        {
            account.GenericSet(StockOf(booster), boosterAmount, save: true);
            ServiceManager.FindService<BoosterService>()?.BoosterAmountChanged(booster, boosterAmount);
        }

        public void IncreaseAvailableBoosters(int boosterAmount, BoosterType booster) =>
            account.SetAvailableBoosters(boosterAmount + account.GetAvailableBoosters(booster), booster);

        /// <summary>Gives a new player the first ones.</summary>
        public void SetStandardAvailableBoosters()
        {
            // The results aren't needed. The calls are made for what reading does with the start
            // amount.
            account.GetAvailableBoosters(BoosterType.Hammer);
            account.GetAvailableBoosters(BoosterType.ColorBang);
            account.GetAvailableBoosters(BoosterType.CrystalBall);
        }
    }

    /// <summary>
    /// Hammer gives "AvailableHammer". Renaming a member of the enum changes the key, and the
    /// stored amount is no longer found.
    /// </summary>
    private static string StockOf(BoosterType booster) => $"Available{booster}";

    /// <summary>
    /// Worked out at every read, even when an amount is stored, so a type without a case here
    /// throws there too.
    /// </summary>
    private static int StartAmountOf(BoosterType booster, GameConstantTemplate constants) => booster switch
    {
        BoosterType.None => 0,
        BoosterType.Hammer => constants.StartHammerAmount,
        BoosterType.ColorBang => constants.StartMagicHandAmount,
        BoosterType.CrystalBall => constants.StartCrystalBallAmount,
        _ => throw new ArgumentOutOfRangeException(nameof(booster), booster, null),
    };
}
