/*
 * Writes a module's messages with its type name in front, in a colour for their kind. Log,
 * LogWarning and LogError compare the one LogLevel with their own threshold, and only a message
 * that passes has its text built by LineOf.
 */
namespace Vostrel.Modules;

/// <summary>Log lines that begin with the module they come from.</summary>
public static class ModuleLogger
{
    private const string InfoColor = "#ffee11";
    private const string WarningColor = "#ffa500";
    private const string ErrorColor = "#f23452";

    /// <summary>3 writes everything, 2 warnings and errors, 1 errors, 0 nothing.</summary>
    public static int LogLevel
    {
        get => Current.LogLevel;
        // Nothing limits the value: below 0 acts like 0 and above 3 like 3, as the methods only
        // test for greater than 2, 1 and 0.
        set => Current.LogLevel = value;
    }

    private static State Current => Runtime.Current.Belongings.Get<State>();

    public static void Log(IModule module, string message)
    {
        if (LogLevel > 2)
        {
            Engine.Logging.Log.Info(LineOf(module, message, InfoColor));
        }
    }

    public static void LogWarning(IModule module, string message)
    {
        if (LogLevel > 1)
        {
            Engine.Logging.Log.Warning(LineOf(module, message, WarningColor));
        }
    }

    public static void LogError(IModule module, string message)
    {
        if (LogLevel > 0)
        {
            Engine.Logging.Log.Error(LineOf(module, message, ErrorColor));
        }
    }

    private static string LineOf(IModule module, string message, string color) =>
        $"<color={color}><b> [{module.GetType().Name}] </b></color> - <i>\"{message}\"</i>";

    private sealed class State
    {
        public int LogLevel { get; set; } = 3;
    }
}
