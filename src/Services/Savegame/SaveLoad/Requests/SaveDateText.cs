using System.Globalization;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad.Requests;

/// <summary>How the server writes down when something was saved.</summary>
internal static class SaveDateText
{
    public const string Format = "yyyy-MM-dd HH:mm:ss";

    /// <summary>As old as can be where there is no date.</summary>
    public static DateTime Read(string? text) =>
        DateTime.TryParseExact(text, Format, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : default;

    public static string Write(DateTime date) => date.ToString(Format, CultureInfo.InvariantCulture);
}
