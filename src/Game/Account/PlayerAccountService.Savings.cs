/*
 * Counts stamps and the contents of the piggy bank. Each change is stored and a save asked for
 * before its event is raised, so listeners who read the amount get the new one. The piggy bank
 * grows only once its unlocking level is among the finished ones, and its upper limit depends on
 * the season pass.
 */
namespace Pelorin;

/// <summary>What fills up over time: the stamp card and the piggy bank.</summary>
public sealed partial class PlayerAccountService
{
    public event Action<int>? OnStampAmountChanged;

    public event Action? OnPiggyBankIncreased;

    public event Action? OnPiggyBankReset;

    public int PiggyBankMin => Constants.PiggyBankMin;

    /// <summary>
    /// Worked out at each call, so the limit changes as soon as the Diamond track begins or ends to
    /// count.
    /// </summary>
    public int PiggyBankMax =>
        HasSeasonTrack(SeasonpassTrack.Diamond) ? Constants.DiamondpassMaxPiggybank : Constants.PiggyBankMax;

    /// <summary>The level that must be won.</summary>
    public int PiggyBankUnlockId => Constants.PiggyBankUnlockId;

    public int GetStamps() => GenericGet("Stamps", Constants.StampStartAmount, SetStamps);

    public void SetStamps(int stamps)
    {
        GenericSet("Stamps", stamps, save: true);
        OnStampAmountChanged?.Invoke(stamps);
    }

    public void IncreaseStamps(int increase) => SetStamps(increase + GetStamps());

    /// <summary>What is left when a full card is handed in.</summary>
    public int GetResetedStamps() => GetStamps() - Constants.MaxStampsInPremiumShops;

    /// <summary>
    /// Stamps beyond a full card are kept: 12 stamps with a card of 10 leave 2. Call it only with a
    /// full card, as the subtraction has no lower limit.
    /// </summary>
    public void ResetStampsBecauseOfLootbox() => SetStamps(GetResetedStamps());

    /// <summary>
    /// The minimum is only returned, not stored, until the first gain or reset writes an amount.
    /// </summary>
    public int GetCurrentPiggyBankAmount() => GenericGet("PiggyBankAmount", PiggyBankMin);

    public bool PiggyBankUnlocked() => GetFinishedLevels().Contains(PiggyBankUnlockId);

    /// <summary>Called for every level that was won.</summary>
    public void IncreaseCurrentPiggyBankAmount()
    {
        if (!PiggyBankUnlocked())
        {
            return;
        }

        // The last gain may be cut short: 95 plus 10 with a maximum of 100 stores 100.
        var amount = Math.Min(GetCurrentPiggyBankAmount() + Constants.PiggyBankGainPerLevel, PiggyBankMax);
        GenericSet("PiggyBankAmount", amount, save: true);
        OnPiggyBankIncreased?.Invoke();
    }

    public void ResetPiggyBankAmount()
    {
        GenericSet("PiggyBankAmount", PiggyBankMin, save: true);
        OnPiggyBankReset?.Invoke();
    }

    public bool PiggyBankIsFull() => GetCurrentPiggyBankAmount() == PiggyBankMax;
}
