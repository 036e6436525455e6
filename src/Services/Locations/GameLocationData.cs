namespace Vostrel.Services.GameLocations;

/// <summary>What is remembered of a place.</summary>
public sealed class GameLocationData
{
    /// <summary>When the player was last there.</summary>
    public DateTime LastTimestamp { get; set; }

    /// <summary>In seconds, all visits together.</summary>
    public double TimeStayedIn { get; set; }
}
