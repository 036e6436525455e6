namespace Pelorin.Payment;

/// <summary>What players have paid for and the game has not confirmed yet. It outlives the game.</summary>
internal sealed class UnconfirmedPurchases
{
    private readonly BackedUpFile file;
    private readonly List<StorePurchase> all;

    public UnconfirmedPurchases(DataFolder folder)
    {
        file = new(folder, "store.json");
        all = file.Read(static bytes => JsonText.Read<List<StorePurchase>>(bytes)) ?? [];
        if (all.RemoveAll(static purchase => purchase is not { ProductId.Length: > 0, TransactionId.Length: > 0 }) is > 0 and var damaged)
        {
            Log.Warning($"{damaged} damaged purchases are forgotten: nobody can say what they were for.");
            Write(toDisk: false);
        }
    }

    public IReadOnlyList<StorePurchase> All => all;

    /// <summary>None where it can't be written: then nothing was bought.</summary>
    public StorePurchase? Add(string productId)
    {
        var purchase = new StorePurchase(productId, Guid.NewGuid().ToString("N"));
        all.Add(purchase);
        if (Write(toDisk: true))
        {
            return purchase;
        }

        all.Remove(purchase);
        return null;
    }

    /// <summary>If that gets lost, the game hears of the purchase again and knows it.</summary>
    public void Remove(string transactionId)
    {
        if (all.RemoveAll(purchase => purchase.TransactionId == transactionId) > 0)
        {
            Write(toDisk: false);
        }
    }

    private bool Write(bool toDisk) => file.Write(JsonText.WriteBytes(all), toDisk);
}
