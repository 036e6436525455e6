namespace Pelorin.Manager;

/// <summary>The time by the server's clock, for all that depends on the date: the player's own may be wrong.</summary>
public sealed class TimeService : Component, IService
{
    public DateTime UtcNow => GetServerTimeUtc;

    public DateTime GetServerTimeUtc =>
        new(ServiceManager.GetService<SavegameService>().GetActualServerTime().Ticks, DateTimeKind.Utc);

    /// <summary>The same moment as the player's wall clock shows it.</summary>
    public DateTime LocalNow => TimeZoneInfo.ConvertTimeFromUtc(GetServerTimeUtc, Runtime.Platform.Device.Clock.LocalTimeZone);
}
