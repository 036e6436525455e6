namespace Vostrel.Core.Stats;

/// <summary>
/// Records that the server has not confirmed, the oldest first. They outlive the program in a file that is read and written
/// beside the game, never by its own thread.
/// </summary>
internal sealed class RequestQueue
{
    /// <summary>What a player does in some weeks without a server. The oldest make room.</summary>
    public const int MostRequests = 5000;

    private const string FileName = "GameStatsLog2.dat";

    private static readonly TimeSpan OldestAge = TimeSpan.FromDays(31);
    private static readonly TimeSpan FarthestAhead = TimeSpan.FromHours(14);

    private readonly List<QueuedRequest> requests = [];
    private readonly DataFolder folder;
    private Task<List<QueuedRequest>>? reading;
    private Task writing = Task.CompletedTask;
    private bool hasChanged;

    public RequestQueue(Platform platform)
    {
        folder = platform.Data;
        var now = platform.Device.Clock.GetUtcNow();
        reading = Task.Run(() => ReadFile(now));
    }

    public IReadOnlyList<QueuedRequest> Requests => requests;

    /// <summary>What earlier runs have left is there. It takes a moment.</summary>
    public bool IsComplete => reading is null || TakeOver(reading);

    public void Add(IRequest request)
    {
        if (!requests.Exists(queued => ReferenceEquals(queued.Source, request)))
        {
            requests.Add(QueuedRequest.Of(request));
            hasChanged = true;
            DropOldest();
        }
    }

    public void RemoveAll(Predicate<QueuedRequest> condition) => hasChanged |= requests.RemoveAll(condition) > 0;

    /// <summary>Begins to write what has changed, unless the last time is not over yet.</summary>
    public void WriteFile()
    {
        if (hasChanged && IsComplete && writing.IsCompleted)
        {
            hasChanged = false;
            var snapshot = requests.ToArray();
            writing = Task.Run(() => folder.WriteText(FileName, string.Join('\n', snapshot.Select(request => request.Line)), toDisk: false));
        }
    }

    /// <summary>The program ends: everything is in the file when this returns.</summary>
    public void Close()
    {
        reading?.Wait();
        writing.Wait();
        WriteFile();
        writing.Wait();
    }

    /// <summary>Nothing is left, neither here nor on the disk.</summary>
    public void Delete()
    {
        reading = null;
        requests.Clear();
        hasChanged = false;
        writing.Wait();
        folder.Delete(FileName);
    }

    private bool TakeOver(Task<List<QueuedRequest>> finished)
    {
        if (!finished.IsCompleted)
        {
            return false;
        }

        reading = null;
        requests.InsertRange(0, finished.Result);
        DropOldest();
        return true;
    }

    private void DropOldest() => requests.RemoveRange(0, Math.Max(0, requests.Count - MostRequests));

    private List<QueuedRequest> ReadFile(DateTimeOffset now)
    {
        var lines = (folder.ReadText(FileName) ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries);
        var (oldest, newest) = ((now - OldestAge).ToUnixTimeMilliseconds(), (now + FarthestAhead).ToUnixTimeMilliseconds());
        return [.. lines.Select(QueuedRequest.Parse).OfType<QueuedRequest>().Where(request => request.TimeStamp > oldest && request.TimeStamp < newest)];
    }
}
