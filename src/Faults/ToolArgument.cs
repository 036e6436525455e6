using System.Diagnostics;
using System.Globalization;

namespace Pelorin.Faults;

/// <summary>
/// Reads what somebody has typed behind the name of a tool. Where it can't be meant, the tool ends with a sentence; whatever
/// else fails in it keeps its trace.
/// </summary>
public static class ToolArgument
{
    public static string Folder(string path) => Directory.Exists(path) ? path : Refuse<string>($"There is no folder \"{path}\".");

    public static T Number<T>(string text) where T : IParsable<T> =>
        T.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : Refuse<T>($"\"{text}\" is no number that fits here.");

    public static T Name<T>(string text) where T : struct, Enum => Enum.TryParse<T>(text, out var value) && Enum.IsDefined(value)
        ? value
        : Refuse<T>($"There is no \"{text}\", only {string.Join(", ", Enum.GetNames<T>())}.");

    /// <summary>Ends the tool.</summary>
    public static T Refuse<T>(string reason)
    {
        Console.Error.WriteLine(reason);
        Environment.Exit(2);
        throw new UnreachableException();
    }
}
