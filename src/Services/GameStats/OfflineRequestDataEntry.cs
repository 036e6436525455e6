namespace Vostrel.Core.Stats;

/// <summary>A record that was put aside.</summary>
internal sealed class OfflineRequestDataEntry
{
    /// <summary>As JSON.</summary>
    public string RequestData { get; set; } = "";

    public string Route { get; set; } = "";

    public bool IsForced { get; set; }
}
