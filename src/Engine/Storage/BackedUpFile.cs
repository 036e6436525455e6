namespace Vostrel.Engine.Storage;

/// <summary>
/// A file that the player can't afford to lose. Beside it stands an earlier version that is known to be whole,
/// for the day on which the latest one turns out to be unreadable.
/// </summary>
public sealed class BackedUpFile(DataFolder folder, string name, TimeProvider? clock = null)
{
    // What a power cut may cost. Waiting for the disk takes a frame or two, which nobody notices once a minute.
    private static readonly TimeSpan MostAtRisk = TimeSpan.FromMinutes(1);

    private readonly TimeProvider clock = clock ?? TimeProvider.System;
    private readonly string previousName = name + ".previous";
    private bool latestIsOnDisk;
    private long? lastOnDisk;

    /// <summary>
    /// The newest version that <paramref name="parse"/> accepts. It turns garbage down by throwing or answering none.
    /// </summary>
    public T? Read<T>(Func<byte[], T?> parse) where T : class
    {
        if (ReadVersion(name, parse) is { } latest)
        {
            latestIsOnDisk = true;
            return latest;
        }

        latestIsOnDisk = false;
        return ReadVersion(previousName, parse);
    }

    /// <inheritdoc cref="DataFolder.Write"/>
    public bool Write(ReadOnlyMemory<byte> content, bool toDisk = true)
    {
        lastOnDisk ??= clock.GetTimestamp();
        toDisk |= clock.GetElapsedTime(lastOnDisk.Value) > MostAtRisk;
        if (!folder.Replace(name, content, toDisk, latestIsOnDisk ? previousName : null))
        {
            return false;
        }

        latestIsOnDisk = toDisk;
        lastOnDisk = toDisk ? clock.GetTimestamp() : lastOnDisk;
        return true;
    }

    public bool Delete() => folder.Delete(previousName) & folder.Delete(name);

    private T? ReadVersion<T>(string version, Func<byte[], T?> parse) where T : class
    {
        if (folder.Read(version) is not { } bytes)
        {
            return null;
        }

        try
        {
            if (parse(bytes) is { } value)
            {
                return value;
            }

            Log.Error($"{version} holds {bytes.Length} bytes that make no sense.");
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"reading {version}");
        }

        return null;
    }
}
