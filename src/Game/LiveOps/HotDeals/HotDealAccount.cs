/*
 * Adds the player's hot deal state to the account, in two kinds: the ids of bought deals are
 * stored and saved with it, while the mark that the popup was opened lives only in memory, so a
 * new start of the game clears it.
 */
namespace Pelorin;

public static class HotDealAccount
{
    /// <summary>Those before them are long over.</summary>
    private const int Remembered = 20;

    private static Memory Unsaved => Runtime.Current.Belongings.Get<Memory>();

    extension(PlayerAccountService account)
    {
        /// <summary>Shown since the game was started.</summary>
        public bool HotDealOpened
        {
            get => Unsaved.HotDealOpened;
            set => Unsaved.HotDealOpened = value;
        }

        public List<int> GetBoughtHotDeals() => account.GenericGet<List<int>>("BoughtHotDeals", []);

        public void SetBoughtHotDeals(List<int> hotDeals) => account.GenericSet("BoughtHotDeals", hotDeals, save: true);

        // Keeps the newest 19 ids and appends the new one, so the list never grows past 20 here
        // and the oldest id drops out first.
        public void AddBoughtHotDeals(int id) => account.SetBoughtHotDeals([.. account.GetBoughtHotDeals().TakeLast(Remembered - 1), id]);
    }

    private sealed class Memory
    {
        public bool HotDealOpened { get; set; }
    }
}
