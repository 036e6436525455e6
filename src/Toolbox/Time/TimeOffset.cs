/*
 * Adds days, hours, minutes and seconds to a date; parts may be negative or exceed their unit, so
 * 90 minutes count as an hour and a half.
 */
namespace Pelorin.Manager;

public readonly record struct TimeOffset(int Days, int Hours, int Minutes, int Seconds)
{
    public static DateTime operator +(DateTime time, TimeOffset offset) =>
        time + new TimeSpan(offset.Days, offset.Hours, offset.Minutes, offset.Seconds);
}
