namespace Pelorin;

/// <summary>Powerups that the player owns and takes along into a level.</summary>
public static class StartPowerupAccount
{
    private static Memory Unsaved => Runtime.Current.Belongings.Get<Memory>();

    extension(PlayerAccountService account)
    {
        /// <summary>Raised for each kind after any of them changed.</summary>
        public Action<StartPopupPowerup>? EventStartPowerupChanged
        {
            get => Unsaved.EventStartPowerupChanged;
            set => Unsaved.EventStartPowerupChanged = value;
        }

        /// <summary>What the player has chosen for the next level. Not saved.</summary>
        public List<StartPopupPowerupType> ActiveStartPopupPowerups
        {
            get => Unsaved.ActiveStartPopupPowerups;
            set => Unsaved.ActiveStartPopupPowerups = value;
        }

        /// <summary>They cost nothing, or did when the popup opened, which holds until the level has begun. Not saved.</summary>
        public bool ActiveStartPopupPowerupsAreFree
        {
            get => Unsaved.ActiveStartPopupPowerupsAreFree
                || ServiceManager.GetService<BuffService>().IsBuffActive(BuffType.AutomaticStartPowerups);
            set => Unsaved.ActiveStartPopupPowerupsAreFree = value;
        }

        /// <summary>One entry for each kind, also where the savegame lacks some.</summary>
        public List<StartPopupPowerup> GetStartPopupPowerups()
        {
            var saved = account.GenericGet("StartPopupPowerups", account.SetStandardStartPopupPowerups());
            var missing = Enum.GetValues<StartPopupPowerupType>().Except(saved.Select(powerup => powerup.Type));
            return [.. saved, .. missing.Select(type => new StartPopupPowerup(type, 0))];
        }

        public StartPopupPowerup GetSpecificStartPopupPowerup(StartPopupPowerupType type) =>
            account.GetStartPopupPowerups().First(powerup => powerup.Type == type);

        /// <summary>Takes the chosen ones out of the stock, as they go into the level.</summary>
        public void SetStartPopupPowerups()
        {
            var isFree = account.ActiveStartPopupPowerupsAreFree;
            account.ChangeStartPowerups(account.ActiveStartPopupPowerups.Select(type => new PowerupWithAmount(isFree ? 0 : -1, type)));
            account.ActiveStartPopupPowerups = [];
        }

        /// <summary>Adds to the stock.</summary>
        public void SetStartPopupPowerups(List<PowerupWithAmount> gainedStartPowerups) => account.ChangeStartPowerups(gainedStartPowerups);

        /// <summary>For a level that begins anew without its popup, in which free ones are chosen by themselves.</summary>
        internal void BringFreeStartPowerups()
        {
            if (ServiceManager.GetService<BuffService>().IsBuffActive(BuffType.AutomaticStartPowerups))
            {
                account.ActiveStartPopupPowerups = [.. StartPowerupLessons.FindLearned()];
                account.ActiveStartPopupPowerupsAreFree = true;
            }
        }

        /// <summary>What a new player has.</summary>
        public List<StartPopupPowerup> SetStandardStartPopupPowerups() =>
        [
            new(StartPopupPowerupType.Dynamite, account.Constants.StartDynamiteAmount),
            new(StartPopupPowerupType.CrossColorChangerAndColorBomb, account.Constants.StartCrossColorChangerAndColorBombAmount),
            new(StartPopupPowerupType.ColorBang, account.Constants.StartColorBang),
        ];

        private void ChangeStartPowerups(IEnumerable<PowerupWithAmount> changes)
        {
            var powerups = account.GetStartPopupPowerups();
            foreach (var (amount, type) in changes)
            {
                var place = powerups.FindIndex(powerup => powerup.Type == type);
                powerups[place] = powerups[place] with { Amount = Math.Max(0, powerups[place].Amount + amount) };
            }

            account.GenericSet("StartPopupPowerups", powerups, save: true);
            foreach (var powerup in powerups)
            {
                account.EventStartPowerupChanged?.Invoke(powerup);
            }
        }
    }

    private sealed class Memory
    {
        public Action<StartPopupPowerup>? EventStartPowerupChanged { get; set; }

        public List<StartPopupPowerupType> ActiveStartPopupPowerups { get; set; } = [];

        public bool ActiveStartPopupPowerupsAreFree { get; set; }
    }
}
