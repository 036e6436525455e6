using System.Text.Json.Serialization;

namespace Pelorin.PelorinConfig;

/// <summary>An offer that can be had for some hours only.</summary>
public sealed class HotDealsTemplate : ConfigItem
{
    /// <summary>The package on offer.</summary>
    public string Identifier { get; set; } = "";

    /// <summary>Seconds since 1970.</summary>
    public int StartTime { get; set; }

    /// <summary>Seconds.</summary>
    public int RunTime { get; set; }

    /// <summary>Percent.</summary>
    public int Discount { get; set; }

    [JsonIgnore]
    public DateTime Start => DateTime.UnixEpoch.AddSeconds(StartTime);

    [JsonIgnore]
    public DateTime End => Start.AddSeconds(RunTime);
}
