using System.Runtime.CompilerServices;

namespace Pelorin.Extensions;

public static class DebugExtensions
{
    /// <summary>Logs a value in the middle of an expression, with the place that it stands at.</summary>
    public static T Debug<T>(
        this T value,
        [CallerMemberName] string callerName = "",
        [CallerFilePath] string file = "",
        [CallerLineNumber] int line = -1)
    {
        Log.Info($"[{Path.GetFileName(file)}:{line}] {callerName}={value}");
        return value;
    }
}
