namespace Pelorin;

/// <summary>A store may report a purchase again. By these the game knows what the player has got for it before.</summary>
public static class PaidTransactionsAccount
{
    internal const string Key = "PaidTransactions";

    private const int Remembered = 50;

    extension(PlayerAccountService account)
    {
        public List<string> GetPaidTransactions() => account.GenericGet<List<string>>(Key, []);

        public void AddPaidTransaction(string transactionId) => account.GenericSet<List<string>>(
            Key, [.. account.GetPaidTransactions().TakeLast(Remembered - 1), transactionId], save: false);
    }
}
