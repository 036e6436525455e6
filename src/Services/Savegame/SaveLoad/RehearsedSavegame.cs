namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>A copy of the player's savegame that changes as the game is played, and that nobody can save.</summary>
internal sealed class RehearsedSavegame : SavegameData
{
    public RehearsedSavegame(SavegameData player)
    {
        (Sgid, SupportKey, SignKey) = (player.Sgid, player.SupportKey, player.SignKey);
        (PaymentId, DeviceId, Premium) = (player.PaymentId, player.DeviceId, player.Premium);
        base.LoadBlobs(new(player.GetBlobs(BlobType.Blob)), new(player.GetBlobs(BlobType.UserBlob)));
    }

    public override bool CanSave => false;

    public override void LoadBlobs(Dictionary<string, SavedValue> newBlobs, Dictionary<string, SavedValue> newUserBlobs)
    {
    }
}
