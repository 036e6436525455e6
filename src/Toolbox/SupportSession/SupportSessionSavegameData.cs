namespace Vostrel.Services.Savegame.SupportSession;

/// <summary>
/// A player's savegame on a device of the support. The game can't save it or load another one over it: what the support
/// changes goes to the server by a request of its own.
/// </summary>
public sealed class SupportSessionSavegameData : SavegameData
{
    private readonly SupportSessionCreateDeviceResponseData device;

    public SupportSessionSavegameData(SupportSessionCreateDeviceResponseData device, SupportSessionLoadResponseData savegame)
    {
        this.device = device;
        Premium = savegame.Premium;
        base.LoadBlobs(BlobData.MapOf(savegame.Blobs) ?? [], BlobData.MapOf(savegame.UserBlobs) ?? []);
    }

    public override bool CanSave => false;

    public override string? Sgid { get => device.SgId; set { } }

    public override string? SupportKey { get => device.SupportKey; set { } }

    public override string? SignKey { get => device.SignKey; set { } }

    public override string? DeviceId { get => device.DeviceId; set { } }

    public override void LoadBlobs(Dictionary<string, SavedValue> newBlobs, Dictionary<string, SavedValue> newUserBlobs)
    {
    }
}
