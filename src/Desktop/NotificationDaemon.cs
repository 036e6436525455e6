using Tmds.DBus.Protocol;
using Vostrel.Engine.Logging;

namespace Pelorin.Desktop;

/// <summary>
/// The part of a Linux desktop that shows messages of programs, reached over the session's bus. There may be none, and it may
/// go away at any time: then nobody is reminded of anything.
/// </summary>
internal sealed class NotificationDaemon(string programName, Action<int> clicked) : IDisposable
{
    public const string Service = "org.freedesktop.Notifications";
    public const string Path = "/org/freedesktop/Notifications";

    private static readonly TimeSpan LongestGoodbye = TimeSpan.FromSeconds(0.2);

    // The game's numbers by those of the daemon.
    private readonly Dictionary<uint, int> shown = [];
    private readonly SemaphoreSlim oneAtATime = new(1);
    private DBusConnection? connection;
    private bool understandsMarkup;

    /// <param name="notice">What to show.</param>
    /// <param name="isWanted">Asked at the last moment: it may have to wait for the desktop.</param>
    public Task Show(Notice notice, Func<bool> isWanted) => Do("show", async () =>
    {
        if (await Connect() is not { } bus || !isWanted())
        {
            return;
        }

        var message = notice.Write(bus.GetMessageWriter(), programName, understandsMarkup);
        var number = await bus.CallMethodAsync(message, ReadNumber, null);
        lock (shown)
        {
            shown[number] = notice.Reminder.Id;
        }
    });

    /// <summary>Takes off the screen what is asked for by the game's numbers.</summary>
    public Task Close(Func<int, bool> isUnwanted) => Do("close", async () =>
    {
        uint[] numbers;
        lock (shown)
        {
            numbers = [.. shown.Where(notice => isUnwanted(notice.Value)).Select(notice => notice.Key)];
            foreach (var number in numbers)
            {
                shown.Remove(number);
            }
        }

        foreach (var number in numbers)
        {
            await connection!.CallMethodAsync(MessageToClose(connection, number));
        }
    });

    public void Dispose()
    {
        Close(_ => true).Wait(LongestGoodbye);
        connection?.Dispose();
    }

    private static uint ReadNumber(Message message, object? state) => message.GetBodyReader().ReadUInt32();

    private async Task Do(string what, Func<Task> work)
    {
        await oneAtATime.WaitAsync().ConfigureAwait(false);
        try
        {
            await work().ConfigureAwait(false);
        }
        catch (Exception exception)
        {
            Log.Warning($"The desktop doesn't {what} reminders: {exception.Message}");
            connection?.Dispose();
            connection = null;
            lock (shown)
            {
                shown.Clear();
            }
        }
        finally
        {
            oneAtATime.Release();
        }
    }

    /// <summary>None where the session has no bus.</summary>
    private async Task<DBusConnection?> Connect()
    {
        if (connection is not null || DBusAddress.Session is not { } address)
        {
            return connection;
        }

        var bus = connection = new DBusConnection(address);
        await bus.ConnectAsync();
        await bus.WatchSignalAsync(Service, Path, Service, "ActionInvoked", ReadNumber, OnClicked, ObserverFlags.None, emitOnCapturedContext: false);
        var capabilities = await bus.CallMethodAsync(
            MessageToAsk(bus), static (message, _) => message.GetBodyReader().ReadArrayOfString(), null);
        understandsMarkup = capabilities.Contains("body-markup");
        return bus;
    }

    private void OnClicked(Notification<uint> click)
    {
        int reminder;
        lock (shown)
        {
            // The second click on the same one, or somebody else's.
            if (!click.HasValue || !shown.Remove(click.Value, out reminder))
            {
                return;
            }
        }

        clicked(reminder);
    }

    private static MessageBuffer MessageToAsk(DBusConnection bus)
    {
        using var writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, Path, Service, "GetCapabilities");
        return writer.CreateMessage();
    }

    private static MessageBuffer MessageToClose(DBusConnection bus, uint number)
    {
        using var writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, Path, Service, "CloseNotification", "u");
        writer.WriteUInt32(number);
        return writer.CreateMessage();
    }
}
