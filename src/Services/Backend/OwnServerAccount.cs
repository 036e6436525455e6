namespace Vostrel.Services.Backend;

/// <summary>What the server within the game knows of its one player, in a file.</summary>
internal sealed class OwnServerAccount(DataFolder folder, TimeProvider clock)
{
    private readonly BackedUpFile file = new(folder, "own-server.json", clock);
    private Record? record;
    private bool fileIsBehind;
    private bool isForgotten;

    private Record Known => record ??= file.Read(bytes => JsonText.Read<Record>(bytes)) ?? new();

    public string SgId => Known.SgId;

    /// <summary>They begin anew with each player.</summary>
    public LetterRecord Letters => Known.Letters;

    public BaseResponseData Create()
    {
        record = new Record { SgId = Guid.NewGuid().ToString("N") };
        (fileIsBehind, isForgotten) = (true, false);
        return new CreateUserResponseData
        {
            SgId = record.SgId,
            DeviceId = Guid.NewGuid().ToString("N"),
            SupportKey = record.SgId[..8].ToUpperInvariant(),
            PaymentId = Random.Shared.Next(1, int.MaxValue).ToString(),
            SignKey = "",
        };
    }

    public BaseResponseData Describe(SavegameId id) => new LoadMetaResponseData
    {
        LastSave = SaveDateText.Write(RecordOf(id.SgId).LastSave),
    };

    public BaseResponseData Load(SavegameId id)
    {
        var wanted = RecordOf(id.SgId);
        return new LoadResponseData
        {
            LastSave = SaveDateText.Write(wanted.LastSave),
            Blobs = BlobData.ListOf(wanted.Blobs),
            UserBlobs = BlobData.ListOf(wanted.UserBlobs),
        };
    }

    public BaseResponseData Save(SaveRequestData changes)
    {
        record = RecordOf(changes.SgId);
        record.LastSave = DateTime.UnixEpoch.AddSeconds(changes.LastUpdated);
        Merge(record.Blobs, changes.Blobs);
        Merge(record.UserBlobs, changes.UserBlobs);
        fileIsBehind = true;
        return new BaseResponseData();
    }

    /// <summary>The game goes on asking for letters, and nothing is noted of that.</summary>
    public BaseResponseData Delete()
    {
        record = new();
        isForgotten = true;
        file.Delete();
        return new DeletionResponseData();
    }

    /// <summary>
    /// Not done with every save, which would cost the game's frame twice as much: this copy is only wanted when the
    /// game has lost its own file.
    /// </summary>
    public void WriteFile(bool isChanged = false)
    {
        if (!isForgotten && (fileIsBehind || isChanged))
        {
            fileIsBehind = !file.Write(JsonText.WriteBytes(record), toDisk: false);
        }
    }

    /// <summary>A player who comes from another server begins anew here.</summary>
    private Record RecordOf(string? sgId) => Known.SgId == sgId ? Known : new Record { SgId = sgId ?? "" };

    private static void Merge(Dictionary<string, SavedValue> known, BlobData[] changes)
    {
        foreach (var blob in changes)
        {
            known[blob.Name] = blob.Data;
        }
    }

    private sealed class Record
    {
        public string SgId { get; set; } = "";

        public DateTime LastSave { get; set; }

        public LetterRecord Letters { get; set; } = new();

        public Dictionary<string, SavedValue> Blobs { get; set; } = [];

        public Dictionary<string, SavedValue> UserBlobs { get; set; } = [];
    }
}
