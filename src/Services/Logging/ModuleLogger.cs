/*
 * Puts the type name of a module in front of a message, in a colour for its kind, and leaves it to
 * the LeveledLog to decide whether the line is written.
 */
using Vostrel.Engine.Logging;

namespace Vostrel.Modules;

/// <summary>Log lines that begin with the module they come from.</summary>
public static class ModuleLogger
{
    /// <summary>3 writes everything, 2 warnings and errors, 1 errors, 0 nothing.</summary>
    public static int LogLevel
    {
        get => Current.Level;
        set => Current.Level = value;
    }

    private static LeveledLog Current => Runtime.Current.Belongings.Get<ModuleLog>();

    public static void Log(IModule module, string message) => Write(LogKind.Info, module, message, "#ffee11");

    public static void LogWarning(IModule module, string message) => Write(LogKind.Warning, module, message, "#ffa500");

    public static void LogError(IModule module, string message) => Write(LogKind.Error, module, message, "#f23452");

    /// <summary>
    /// The line is put together before LeveledLog compares the level, so a message that is held
    /// back still costs its string.
    /// </summary>
    private static void Write(LogKind kind, IModule module, string message, string color) =>
        Current.Write(kind, $"<color={color}><b> [{module.GetType().Name}] </b></color> - <i>\"{message}\"</i>");

    private sealed class ModuleLog : LeveledLog;
}
