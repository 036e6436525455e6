namespace Pelorin.Tests.Savegame;

/// <summary>The clock of a machine on which time goes by only when a test says so.</summary>
internal sealed class WrongClock : TimeProvider
{
    private readonly DateTimeOffset start = TestClock.Shared.GetUtcNow();

    public TimeSpan Passed { get; private set; }

    /// <summary>How far the player has set it ahead, or back.</summary>
    public TimeSpan Error { get; set; }

    /// <summary>Where the player is.</summary>
    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    public override TimeZoneInfo LocalTimeZone => Zone;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public void Wait(TimeSpan time) => Passed += time;

    public DateTimeOffset GetTrueTime() => start + Passed;

    public override DateTimeOffset GetUtcNow() => GetTrueTime() + Error;

    public override long GetTimestamp() => Passed.Ticks;
}
