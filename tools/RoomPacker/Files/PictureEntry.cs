namespace Pelorin.RoomPacker.Files;

/// <summary>Something that never changes.</summary>
internal sealed class PictureEntry : Thing
{
    /// <summary>Within the art of the clinic.</summary>
    public string Picture { get; init; } = "";

    public bool Mirrored { get; init; }

    /// <summary>Where it is, if that is more than one place.</summary>
    public float[][] Places { get; init; } = [];

    public IEnumerable<PictureEntry> Each => Places.Length == 0
        ? [this]
        : Places.Select(place => new PictureEntry { Picture = Picture, Mirrored = Mirrored, At = place, Size = Size, Height = Height, Layer = Layer });
}
