namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>
/// Sees to it that the player gets each gift of the server once, also when the game ends between the payout and the
/// moment in which the server hears of it.
/// </summary>
public sealed partial class SaveLoadService
{
    private const string PaidGiftsId = "PaidGifts";
    private const int GiftsRemembered = 50;

    public bool WasPaid(Notification gift)
    {
        var wasPaid = PaidGifts().Contains(gift.Id);
        if (wasPaid)
        {
            AcknowledgeWithNextSave(gift);
        }

        return wasPaid;
    }

    /// <summary>Called when the gift is in the account: both are saved together.</summary>
    public void MarkAsPaid(Notification gift)
    {
        SetSaveData(PaidGiftsId, BlobType.Blob, PaidGifts().Append(gift.Id).TakeLast(GiftsRemembered).ToList());
        AcknowledgeWithNextSave(gift);
    }

    private List<string> PaidGifts() => GetSavedData<List<string>>(PaidGiftsId, BlobType.Blob) ?? [];

    private void AcknowledgeWithNextSave(Notification gift)
    {
        if (!NotificationsMarkDeliverOnNextSave.Contains(gift))
        {
            NotificationsMarkDeliverOnNextSave.Add(gift);
        }
    }
}
