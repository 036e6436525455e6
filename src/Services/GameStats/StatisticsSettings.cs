namespace Vostrel.Core.Stats;

/// <summary>Section "Statistics" of the settings.</summary>
public sealed class StatisticsSettings
{
    /// <summary>The server's address. Empty: nothing is counted for it, kept or sent.</summary>
    public string LiveUrl { get; set; } = "";

    /// <summary>For developers.</summary>
    public string DevUrl { get; set; } = "";

    public string LiveApiKey { get; set; } = "";

    /// <summary>Reports levels by itself, where a service knows the player's.</summary>
    public bool AutoSendLevelUp { get; set; }
}
