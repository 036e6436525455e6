using System.Text.Json;

namespace Pelorin.PelorinConfig;

/// <summary>For whoever asks about all rows of a sheet: one from a server that makes no sense must cost no more than itself.</summary>
internal static class ReadableRows
{
    /// <summary>Those of which it is true. One that can't be read is left out, with an error in the log.</summary>
    public static IEnumerable<T> WhereReadable<T>(this IEnumerable<T> rows, Func<T, bool> isTrue) where T : ConfigItem => rows.Where(row =>
    {
        try
        {
            return isTrue(row);
        }
        catch (JsonException exception)
        {
            Log.Error($"Row {row.Id} of {typeof(T).Name} is left out: {exception.Message}");
            return false;
        }
    });
}
