using System.Diagnostics;

namespace Vostrel.Engine.Storage;

/// <summary>
/// A file that the player can't afford to lose. Beside it stands an earlier version that is known to be whole,
/// for the day on which the latest one turns out to be unreadable.
/// </summary>
public sealed class BackedUpFile(DataFolder folder, string name)
{
    // By then every system has written a file out, also without being asked to.
    private static readonly TimeSpan SettlesAfter = TimeSpan.FromMinutes(1);

    private readonly string previousName = name + ".previous";
    private bool latestIsSettled;
    private long latestWritten;
    private long lastSettled = Stopwatch.GetTimestamp();

    /// <summary>
    /// The newest version that <paramref name="parse"/> accepts. It turns garbage down by throwing or answering none.
    /// </summary>
    public T? Read<T>(Func<byte[], T?> parse) where T : class
    {
        if (ReadVersion(name, parse) is { } latest)
        {
            latestIsSettled = true;
            return latest;
        }

        latestIsSettled = false;
        return ReadVersion(previousName, parse);
    }

    /// <inheritdoc cref="DataFolder.Write"/>
    public bool Write(ReadOnlyMemory<byte> content, bool toDisk = true)
    {
        // Or a file that changes all the time would never leave a recent one behind that is sure to be on the disk.
        toDisk |= Stopwatch.GetElapsedTime(lastSettled) > SettlesAfter;
        var keepLatest = latestIsSettled || (latestWritten != 0 && Stopwatch.GetElapsedTime(latestWritten) > SettlesAfter);
        if (!folder.Replace(name, content, toDisk, keepLatest ? previousName : null))
        {
            return false;
        }

        latestIsSettled = toDisk;
        lastSettled = toDisk ? Stopwatch.GetTimestamp() : lastSettled;
        latestWritten = Stopwatch.GetTimestamp();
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
