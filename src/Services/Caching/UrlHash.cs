namespace Vostrel.Core.Caching;

/// <summary>Names the file of a key. Files of earlier versions are found by it, so it never changes.</summary>
internal static class UrlHash
{
    private const int LongestName = 8;

    public static string Of(string url)
    {
        uint even = 5381, odd = 5381;
        var units = url.AsSpan();
        units = units.IndexOf('\0') is >= 0 and var end ? units[..end] : units;
        for (var i = 0; i < units.Length; i++)
        {
            ref var lane = ref i % 2 == 0 ? ref even : ref odd;
            lane = unchecked(lane * 33) ^ units[i];
        }

        return unchecked(even + odd * 1566083941).ToString("X");
    }

    /// <summary>Anything else in an index has been tampered with, and might lead to other files.</summary>
    public static bool IsName(string name) => name.Length is > 0 and <= LongestName && name.All(char.IsAsciiHexDigit);
}
