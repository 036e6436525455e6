using System.Globalization;

namespace Pelorin;

/// <summary>What countdowns show.</summary>
public static class RemainingTime
{
    /// <summary>Days and hours, such as "2d, 5h"; on the last day hours and minutes.</summary>
    public static string GetFormattedTime(this TimeSpan remaining, bool showSeconds)
    {
        if (remaining < TimeSpan.Zero)
        {
            remaining = TimeSpan.Zero;
        }

        if (remaining.Days >= 1)
        {
            var day = LocaUtilities.GetTranslation("sidemenu_day_identifier");
            var hour = LocaUtilities.GetTranslation("sidemenu_hour_identifier");
            return $"{remaining.Days}{day}, {remaining.Hours}{hour}";
        }

        return remaining.ToString(showSeconds ? @"hh\:mm\:ss" : @"hh\:mm", CultureInfo.InvariantCulture);
    }

    /// <summary>Days and hours, such as "2d5h"; on the last day hours, minutes and seconds.</summary>
    public static string GetTimerTextFormated(this TimeSpan remaining)
    {
        if (remaining.Days < 1)
        {
            return remaining.GetFormattedTime(showSeconds: true);
        }

        var day = LocaUtilities.GetTranslation("sidemenu_day_identifier");
        var hour = LocaUtilities.GetTranslation("sidemenu_hour_identifier");
        return $"{remaining.Days}{day}{remaining.Hours}{hour}";
    }

    /// <summary>Minutes and seconds, however many minutes there are.</summary>
    public static string InMinutes(int seconds) => $"{seconds / 60:00}:{seconds % 60:00}";
}
