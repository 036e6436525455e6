namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>The savegame on this machine. An earlier version steps in where the latest can't be read.</summary>
internal sealed class LocalSavegameFile(DataFolder folder, TimeProvider clock)
{
    private readonly BackedUpFile file = new(folder, SaveLoadService.FileName, clock);

    /// <summary>Of the newest savegame that is known, here or on the server.</summary>
    public DateTime NewestDate { get; private set; } = DateTime.UnixEpoch;

    public LocalSaveData Read()
    {
        var saved = file.Read(Parse) ?? new();
        GoOnFrom(saved.SaveDate);
        return saved;
    }

    /// <summary>What is written from now on counts as newer than that, also where the clock was set back.</summary>
    public void GoOnFrom(DateTime date)
    {
        // Nothing comes after the end of time.
        if (date.Year < DateTime.MaxValue.Year)
        {
            NewestDate = Later(NewestDate, date);
        }
    }

    /// <inheritdoc cref="DataFolder.Write"/>
    public bool Write(
        IReadOnlyDictionary<string, SavedValue> blobs,
        IReadOnlyDictionary<string, SavedValue> userBlobs,
        IEnumerable<BlobId> unsent,
        bool toDisk = false)
    {
        NewestDate = Later(NewestDate.AddSeconds(1), clock.GetUtcNow().UtcDateTime);
        var json = JsonText.WriteBytes(new { Blobs = blobs, UserBlobs = userBlobs, SaveDate = NewestDate, Unsent = unsent });

        return file.Write(ByteArrayRecord.Wrap(GZipCompressor.Compress(json)), toDisk);
    }

    public void Delete() => file.Delete();

    private static DateTime Later(DateTime one, DateTime other) => new(Math.Max(one.Ticks, other.Ticks), DateTimeKind.Utc);

    private static LocalSaveData? Parse(byte[] bytes) =>
        JsonText.Read<LocalSaveData>(GZipCompressor.Decompress(ByteArrayRecord.Unwrap(bytes)));
}
