namespace Pelorin.Overworld;

/// <summary>What a room object shows.</summary>
public enum PLAssetState
{
    Unrenovated = 0,
    Variant = 1,
    Animation = 2,
    Invisible = 3,
    Alternative = 4,
}
