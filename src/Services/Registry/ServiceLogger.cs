/*
 * Filters log lines by a level held in the running game's belongings, and hands those that pass to
 * the engine's log under the service's type name.
 */
using System.Globalization;

namespace Vostrel.Services;

/// <summary>Log lines that begin with the service they come from.</summary>
public static class ServiceLogger
{
    /// <summary>
    /// These numbers are not levels: Log is 0 here but needs level 3.
    /// </summary>
    public enum LogTypes
    {
        Log = 0,
        Error = 1,
        Warning = 2,
    }

    /// <summary>3 writes everything, 2 warnings and errors, 1 errors, 0 nothing.</summary>
    public static int LogLevel
    {
        get => Current.LogLevel;
        set => Current.LogLevel = value;
    }

    private static State Current => Runtime.Current.Belongings.Get<State>();

    public static void Log(IService service, string message, LogTypes logType = LogTypes.Log)
    {
        // The number is the lowest LogLevel that lets the line through: at 2, a warning passes and
        // a plain Log does not. An unknown type throws at any level, as this comes before the
        // check.
        var (neededLevel, write) = logType switch
        {
            LogTypes.Log => (3, (Action<string>)Engine.Logging.Log.Info),
            LogTypes.Warning => (2, Engine.Logging.Log.Warning),
            LogTypes.Error => (1, Engine.Logging.Log.Error),
            _ => throw new ArgumentOutOfRangeException(nameof(logType)),
        };

        if (LogLevel >= neededLevel)
        {
            write($"<color=#ffee11><i>[{service.GetType().Name}]</i></color> - \"{message}\"");
        }
    }

    /// <summary>
    /// The text is put together before Log checks the level, so a format that asks for more
    /// parameters than it gets throws even at level 0.
    /// </summary>
    public static void LogFormatedError(IService service, string format, params object?[] parameters) =>
        Log(service, string.Format(CultureInfo.InvariantCulture, format, parameters), LogTypes.Error);

    public static void LogFormatedWarning(IService service, string format, params object?[] parameters) =>
        Log(service, string.Format(CultureInfo.InvariantCulture, format, parameters), LogTypes.Warning);

    private sealed class State
    {
        public int LogLevel { get; set; } = 3;
    }
}
