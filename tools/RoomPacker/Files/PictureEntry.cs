namespace Pelorin.RoomPacker.Files;

/// <summary>Something that never changes.</summary>
internal sealed class PictureEntry : Thing
{
    /// <summary>Within the art of the clinic.</summary>
    public string Picture { get; init; } = "";

    public bool Mirrored { get; init; }
}
