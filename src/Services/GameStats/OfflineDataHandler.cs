/*
 * Reads a list of stored records from its file on a worker thread, then rebuilds each by its route
 * and hands it to the caller's callback. Entries with an unknown route or damaged JSON are left
 * out without stopping the rest.
 */
using System.Text.Json;

namespace Vostrel.Core.Stats;

/// <summary>Records that were put aside in a file of their own. They are taken from there once.</summary>
internal sealed class OfflineDataHandler(DataFolder folder)
{
    private const string FileName = "OfflineLogData.wtf";

    /// <summary>Reads beside the game, and restores what makes sense.</summary>
    public System.Collections.IEnumerator LoadRequests(Action<IRequest> restored)
    {
        var reading = Task.Run(TakeFile);
        // Yields until the worker is done, so the callback runs in the coroutine and not on the
        // worker thread.
        yield return Wait.Until(() => reading.IsCompleted);
        foreach (var entry in reading.Result)
        {
            if (Restore(entry) is { } request)
            {
                restored(request);
            }
        }
    }

    private List<OfflineRequestDataEntry> TakeFile()
    {
        try
        {
            return folder.ReadText(FileName) is { } text ? JsonText.Read<List<OfflineRequestDataEntry>>(text) ?? [] : [];
        }
        catch (JsonException exception)
        {
            Log.Warning($"Error reading gamestats offlinedata: {exception.Message}");
            return [];
        }
        finally
        {
            // The file goes even when it can't be parsed, so damaged content is not met again at
            // the next start.
            folder.Delete(FileName);
        }
    }

    private static IRequest? Restore(OfflineRequestDataEntry entry)
    {
        try
        {
            var request = RequestFactory.CreateRequestByRoute(entry.Route);
            request?.RestoreContent(entry.RequestData);
            return request;
        }
        catch (JsonException exception)
        {
            Log.Warning($"A record of {entry.Route} can't be restored: {exception.Message}");
            return null;
        }
    }
}
