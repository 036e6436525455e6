using System.Collections.Concurrent;
using System.Globalization;

namespace Vostrel.Modules.ExceptionHandler;

/// <summary>Errors that any thread has logged, until the game's own thread takes them.</summary>
internal sealed class CaughtLines
{
    // Paths would tell the player's name.
    private static readonly string Home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);

    private readonly ConcurrentQueue<ExceptionMessage> caught = new();

    public void Add(LogEntry entry)
    {
        if (entry.Kind is not (LogKind.Error or LogKind.Exception) || Split(entry) is not var (type, message))
        {
            return;
        }

        caught.Enqueue(new()
        {
            Type = WithoutHome(type),
            Message = WithoutHome(message),
            StackTrace = WithoutHome(entry.Stack),
            LogType = (int)entry.Kind,
            Timestamp = DateTime.Now.ToString(CultureInfo.CurrentCulture),
        });
    }

    public bool TryTake(out ExceptionMessage message) => caught.TryDequeue(out message!);

    /// <summary>Exceptions begin with their type. Nothing for a line that breaks off there.</summary>
    private static (string Type, string Message)? Split(LogEntry entry)
    {
        var colon = entry.Text.IndexOf(':');
        return colon < 0 ? (entry.Kind.ToString(), entry.Text)
            : colon + 2 <= entry.Text.Length ? (entry.Text[..colon], entry.Text[(colon + 2)..])
            : null;
    }

    private static string WithoutHome(string text) => Home.Length > 1 ? text.Replace(Home, "~") : text;
}
