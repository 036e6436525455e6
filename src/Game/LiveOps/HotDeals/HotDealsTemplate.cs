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
}
