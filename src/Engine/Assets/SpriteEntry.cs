namespace Vostrel.Engine.Assets;

/// <summary>One sprite in the manifest of the art, which <c>content/README.md</c> describes.</summary>
internal sealed record SpriteEntry(
    string Sheet,
    float[] Rect,
    float Scale,
    float UnitsPerWorldUnit,
    float[] Size,
    float[] Offset,
    float[] Pivot,
    float[]? Border);
