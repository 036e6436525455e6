namespace Pelorin;

/// <summary>Diamonds that gather with every level won, until the player buys them.</summary>
public static class PiggyBankAccount
{
    private static Memory Unsaved => Runtime.Current.Belongings.Get<Memory>();

    extension(PlayerAccountService account)
    {
        /// <summary>Shown since the game was started.</summary>
        public bool PiggyBankOpened
        {
            get => Unsaved.PiggyBankOpened;
            set => Unsaved.PiggyBankOpened = value;
        }

        public Action? OnPiggyBankIncreased
        {
            get => Unsaved.OnPiggyBankIncreased;
            set => Unsaved.OnPiggyBankIncreased = value;
        }

        public Action? OnPiggyBankReset
        {
            get => Unsaved.OnPiggyBankReset;
            set => Unsaved.OnPiggyBankReset = value;
        }

        public int PiggyBankMin => account.Constants.PiggyBankMin;

        public int PiggyBankMax =>
            ServiceManager.GetService<SeasonpassService>().OwnsTrack(SeasonpassTrack.Diamond)
                ? account.Constants.DiamondpassMaxPiggybank
                : account.Constants.PiggyBankMax;

        /// <summary>The level that must be won.</summary>
        public int PiggyBankUnlockId => account.Constants.PiggyBankUnlockId;

        public int GetCurrentPiggyBankAmount() => account.GenericGet("PiggyBankAmount", account.PiggyBankMin);

        public bool PiggyBankUnlocked() => account.GetFinishedLevels().Contains(account.PiggyBankUnlockId);

        /// <summary>Called for every level that was won.</summary>
        public void IncreaseCurrentPiggyBankAmount()
        {
            if (!account.PiggyBankUnlocked())
            {
                return;
            }

            var amount = Math.Min(account.GetCurrentPiggyBankAmount() + account.Constants.PiggyBankGainPerLevel, account.PiggyBankMax);
            account.GenericSet("PiggyBankAmount", amount, save: true);
            account.OnPiggyBankIncreased?.Invoke();
        }

        public void ResetPiggyBankAmount()
        {
            account.GenericSet("PiggyBankAmount", account.PiggyBankMin, save: true);
            account.OnPiggyBankReset?.Invoke();
        }

        public bool PiggyBankIsFull() => account.GetCurrentPiggyBankAmount() == account.PiggyBankMax;
    }

    private sealed class Memory
    {
        public bool PiggyBankOpened { get; set; }

        public Action? OnPiggyBankIncreased { get; set; }

        public Action? OnPiggyBankReset { get; set; }
    }
}
