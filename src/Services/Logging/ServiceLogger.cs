/*
 * Puts a service's type name in front of a message and passes it to LeveledLog, whose level
 * decides; the two formatting methods fill in their text first and then go through Log.
 */
using System.Globalization;
using Vostrel.Engine.Logging;

namespace Vostrel.Services;

/// <summary>Log lines that begin with the service they come from.</summary>
public static class ServiceLogger
{
    /// <summary>
    /// The numbers are no ranking, as Error lies below Warning: KindOf has to translate them, and
    /// comparing them with LogLevel would mix the kinds up.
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
        get => Current.Level;
        set => Current.Level = value;
    }

    private static LeveledLog Current => Runtime.Current.Belongings.Get<ServiceLog>();

    public static void Log(IService service, string message, LogTypes logType = LogTypes.Log) =>
        Current.Write(KindOf(logType), $"<color=#ffee11><i>[{service.GetType().Name}]</i></color> - \"{message}\"");

    /// <summary>
    /// The text is parsed even without parameters, so a literal brace must be doubled.
    /// </summary>
    public static void LogFormatedError(IService service, string format, params object?[] parameters) =>
        Log(service, string.Format(CultureInfo.InvariantCulture, format, parameters), LogTypes.Error);

    public static void LogFormatedWarning(IService service, string format, params object?[] parameters) =>
        Log(service, string.Format(CultureInfo.InvariantCulture, format, parameters), LogTypes.Warning);

    private static LogKind KindOf(LogTypes logType) => logType switch
    {
        LogTypes.Log => LogKind.Info,
        LogTypes.Warning => LogKind.Warning,
        LogTypes.Error => LogKind.Error,
        _ => throw new ArgumentOutOfRangeException(nameof(logType)),
    };

    private sealed class ServiceLog : LeveledLog;
}
