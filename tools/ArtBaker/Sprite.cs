namespace Pelorin.ArtBaker;

/// <summary>What the manifest says about one picture; see <c>content/README.md</c>.</summary>
internal sealed record Sprite(
    string Sheet,
    int[] Rect,
    float Scale,
    float UnitsPerWorldUnit,
    float[] Size,
    float[] Offset,
    float[] Pivot,
    float[]? Border);
