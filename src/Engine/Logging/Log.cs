namespace Vostrel.Engine.Logging;

/// <summary>The one log of the program. What a game adds to <see cref="Written"/> hears that game's lines only.</summary>
public static class Log
{
    // Follows a game into the tasks and threads that it starts, so games side by side don't hear each other.
    private static readonly AsyncLocal<Action<LogEntry>?> Listeners = new();

    [ThreadStatic] private static bool notifying;

    /// <summary>Raised on the thread that logs. Lines logged by a listener are written, but not raised again.</summary>
    public static event Action<LogEntry> Written
    {
        add => Listeners.Value += value;
        remove => Listeners.Value -= value;
    }

    /// <summary>Whether the console shows information, too. Listeners hear it in any case.</summary>
    public static bool ShowsInformation { get; set; }

    public static void Info(string text) => Write(LogKind.Info, text);

    public static void Warning(string text) => Write(LogKind.Warning, text);

    public static void Error(string text) => Write(LogKind.Error, text, CallStack());

    public static void Assert(bool condition, string text)
    {
        if (!condition)
        {
            Write(LogKind.Assert, text, CallStack());
        }
    }

    /// <summary>For exceptions that were caught and end here; <paramref name="context"/> says what was going on.</summary>
    public static void Exception(Exception exception, string context) =>
        Write(LogKind.Exception, $"{exception.GetType().Name}: {exception.Message}", StackOf(exception), context);

    private static void Write(LogKind kind, string text, string stack = "", string context = "")
    {
        var entry = new LogEntry(kind, text, stack, context);
        ConsoleLog.Write(entry);

        if (notifying || Listeners.Value is not { } listeners)
        {
            return;
        }

        notifying = true;
        try
        {
            foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            {
                Notify(listener, entry);
            }
        }
        finally
        {
            notifying = false;
        }
    }

    private static void Notify(Action<LogEntry> listener, LogEntry entry)
    {
        try
        {
            listener(entry);
        }
        catch (Exception exception)
        {
            Exception(exception, "a listener of the log");
        }
    }

    // Taking the stack is slow, and only listeners read it.
    private static string CallStack() =>
        Listeners.Value is null ? "" : new System.Diagnostics.StackTrace(skipFrames: 2, fNeedFileInfo: true).ToString();

    private static string StackOf(Exception exception)
    {
        var stack = exception.StackTrace ?? "";
        return exception.InnerException is { } inner
            ? $"{stack}{Environment.NewLine}caused by {inner.GetType().Name}: {inner.Message}{Environment.NewLine}{StackOf(inner)}"
            : stack;
    }
}
