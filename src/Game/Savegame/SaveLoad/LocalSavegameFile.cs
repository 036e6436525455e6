using Vostrel.Engine.Json;
using Vostrel.Engine.Storage;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>The savegame on this machine. An earlier version steps in where the latest can't be read.</summary>
internal sealed class LocalSavegameFile(DataFolder folder)
{
    private readonly BackedUpFile file = new(folder, "offlineData.wtf");

    public LocalSaveData Read() => file.Read(Parse) ?? new();

    public bool Write(IReadOnlyDictionary<string, SavedValue> blobs, IReadOnlyDictionary<string, SavedValue> userBlobs, DateTime date)
    {
        var json = JsonText.WriteBytes(new { Blobs = blobs, UserBlobs = userBlobs, SaveDate = date });

        // The system writes it out within half a minute. Waiting for that would cost a frame or two with every save.
        return file.Write(ByteArrayRecord.Wrap(GZipCompressor.Compress(json)), toDisk: false);
    }

    public void Delete() => file.Delete();

    private static LocalSaveData? Parse(byte[] bytes) =>
        JsonText.Read<LocalSaveData>(GZipCompressor.Decompress(ByteArrayRecord.Unwrap(bytes)));
}
