namespace Vostrel.Services.Exceptions;

/// <summary>What every crash report says of the game, the machine and the player.</summary>
public sealed record GraylogSettings
{
    /// <summary>Signs the reports.</summary>
    public string Secret { get; init; } = "";

    public string GameVersion { get; init; } = "";

    public string DeviceId { get; init; } = "";

    public long PlayerId { get; init; }

    public string PlayerStringer { get; init; } = "";

    public string DeviceType { get; init; } = "";

    public string DeviceModel { get; init; } = "";

    public string OperatingSystem { get; init; } = "";

    public string GameId { get; init; } = "";

    public string EngineVersion { get; init; } = "";

    public bool LogDisplayedMessages { get; init; }
}
