namespace Vostrel.Engine.Application;

/// <summary>
/// The clock of machines made for tests. Whatever day it is, it begins on an ordinary Wednesday morning in the middle of a season,
/// and goes on from there.
/// </summary>
public sealed class TestClock : TimeProvider
{
    private static readonly DateTimeOffset Morning = new(2027, 4, 14, 9, 0, 0, TimeSpan.Zero);

    private readonly long start = System.GetTimestamp();

    private TestClock()
    {
    }

    /// <summary>One for all machines of a run.</summary>
    public static TestClock Shared { get; } = new();

    public static DateTime UtcNow => Shared.GetUtcNow().UtcDateTime;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => Morning + System.GetElapsedTime(start);
}
