/*
 * Adds the stamp count to the player account, with a callback for its changes. Increasing and
 * handing in both go through SetStamps, so each is stored and announced alike.
 */
namespace Pelorin;

/// <summary>The stamp card. A full one is worth a lootbox.</summary>
public static class StampAccount
{
    /// <summary>
    /// Extension members can't hold state of their own, so the callback is kept with the running
    /// game.
    /// </summary>
    private static Memory Unsaved => Runtime.Current.Belongings.Get<Memory>();

    extension(PlayerAccountService account)
    {
        public Action<int>? OnStampAmountChanged
        {
            get => Unsaved.OnStampAmountChanged;
            set => Unsaved.OnStampAmountChanged = value;
        }

        public int GetStamps() => account.GenericGet("Stamps", account.Constants.StampStartAmount, account.SetStamps);

        public void SetStamps(int stamps)
        {
            // Stored first, so that a listener which calls GetStamps finds the new count.
            account.GenericSet("Stamps", stamps, save: true);
            account.OnStampAmountChanged?.Invoke(stamps);
        }

        public void IncreaseStamps(int increase) => account.SetStamps(increase + account.GetStamps());

        /// <summary>What is left when a full card is handed in.</summary>
        public int GetResetedStamps() => account.GetStamps() - account.Constants.MaxStampsInPremiumShops;

        // Takes off one card and keeps the rest: 12 stamps on a card of 10 leave 2. It needs a
        // full card, since 3 stamps would become -7.
        public void ResetStampsBecauseOfLootbox() => account.SetStamps(account.GetResetedStamps());
    }

    private sealed class Memory
    {
        public Action<int>? OnStampAmountChanged { get; set; }
    }
}
