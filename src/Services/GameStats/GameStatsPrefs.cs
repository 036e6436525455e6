/*
 * Holds named values in a table that belongs to the current Runtime, so they are shared by all
 * callers but not written to disk here. Reading can also write: Get stores its fallback under a
 * missing key.
 */
namespace Vostrel.Core.Stats;

/// <summary>Values by name that last as long as the program.</summary>
public static class GameStatsPrefs
{
    private static Dictionary<string, object?> Values => Runtime.Current.Belongings.Get<Table>().Values;

    /// <summary>A missing value becomes the one that is given.</summary>
    public static T Get<T>(string key, T fallbackValue)
    {
        if (!Values.TryGetValue(key, out var value))
        {
            Values[key] = value = fallbackValue;
        }

        // The stored value's own type counts, without conversion: an int read as long throws.
        return value is T or null
            ? (T)value!
            : throw new GameStatsPrefException($"Value of '{key}' doesn't match the required Type '{typeof(T).Name}'!");
    }

    public static void Set<T>(string key, T value, bool autoReplace)
    {
        // A key that Get has filled with a fallback counts as existing here.
        if (!autoReplace && Values.ContainsKey(key))
        {
            throw new GameStatsPrefException($"Key already exists! {key}");
        }

        Values[key] = value;
    }

    private sealed class Table
    {
        public Dictionary<string, object?> Values { get; } = [];
    }
}

public sealed class GameStatsPrefException(string message) : Exception(message);
