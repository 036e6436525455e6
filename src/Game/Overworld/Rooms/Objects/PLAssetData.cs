namespace Pelorin.Overworld;

/// <summary>The saved look of one room object.</summary>
public sealed class PLAssetData
{
    /// <summary>The name of its row among the room objects.</summary>
    public string? Name { get; set; }

    public PLAssetState State { get; set; }

    public int Variant { get; set; }

    public int Animation { get; set; }

    public PLAssetData Copy() => (PLAssetData)MemberwiseClone();
}
