namespace Pelorin;

/// <summary>Diamonds that gather with every level won, until the player buys them.</summary>
public static class PiggyBankAccount
{
    private const string Amount = "PiggyBankAmount";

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

        /// <summary>Never less than its price is worth.</summary>
        public int GetCurrentPiggyBankAmount() => Math.Max(account.PiggyBankMin, account.GenericGet(Amount, 0));

        /// <summary>From 0 to 1, of what winning levels can add.</summary>
        public float PiggyBankFill => Math.Clamp(
            (float)(account.GetCurrentPiggyBankAmount() - account.PiggyBankMin) / Math.Max(1, account.PiggyBankMax - account.PiggyBankMin), 0, 1);

        /// <summary>What the player saw in it last; all of it where that was before the game was started.</summary>
        public int PiggyBankAmountSeen
        {
            get => Unsaved.PiggyBankAmountSeen ?? account.GetCurrentPiggyBankAmount();
            set => Unsaved.PiggyBankAmountSeen = value;
        }

        public bool PiggyBankUnlocked() => account.GetFinishedLevels().Contains(account.PiggyBankUnlockId);

        /// <summary>Called for every level that was won.</summary>
        public void IncreaseCurrentPiggyBankAmount()
        {
            if (account.PiggyBankUnlocked())
            {
                account.AddToPiggyBank(account.Constants.PiggyBankGainPerLevel);
            }
        }

        internal void AddToPiggyBank(int diamonds)
        {
            // It keeps what it got while it could hold more.
            var before = account.GetCurrentPiggyBankAmount();
            account.GenericSet(Amount, Math.Max(before, Math.Min(before + diamonds, account.PiggyBankMax)), save: true);
            account.OnPiggyBankIncreased?.Invoke();
        }

        public void ResetPiggyBankAmount()
        {
            account.GenericSet(Amount, account.PiggyBankMin, save: true);
            account.OnPiggyBankReset?.Invoke();
        }

        public bool PiggyBankIsFull() => account.GetCurrentPiggyBankAmount() >= account.PiggyBankMax;
    }

    private sealed class Memory
    {
        public bool PiggyBankOpened { get; set; }

        public int? PiggyBankAmountSeen { get; set; }

        public Action? OnPiggyBankIncreased { get; set; }

        public Action? OnPiggyBankReset { get; set; }
    }
}
