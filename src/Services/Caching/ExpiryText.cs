using System.Globalization;

namespace Vostrel.Core.Caching;

/// <summary>Dates in the index.</summary>
internal static class ExpiryText
{
    public static string Of(DateTime? date) => date?.ToUniversalTime().ToString("O", CultureInfo.InvariantCulture) ?? "";

    /// <summary>What can't be read is over: then the file is fetched again.</summary>
    public static bool IsOver(string text) => text.Length > 0 && !(Read(text) is { } date && date > Runtime.Current.Platform.Device.Clock.GetUtcNow());

    // Earlier versions wrote dates the way the player's system does.
    private static DateTime? Read(string text) =>
        DateTime.TryParseExact(text, "O", CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var date)
        || DateTime.TryParse(text, CultureInfo.CurrentCulture, DateTimeStyles.AssumeLocal | DateTimeStyles.AdjustToUniversal, out date)
            ? date
            : null;
}
