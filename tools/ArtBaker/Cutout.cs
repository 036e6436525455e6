using System.Text.Json.Serialization;
using SkiaSharp;

namespace Pelorin.ArtBaker;

/// <summary>What is made of the finished drawings of a folder, as if with scissors.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<Cutout>))]
internal enum Cutout
{
    None,

    /// <summary>A white edge all around, which faint shadows don't have.</summary>
    Sticker,

    /// <summary>Only the shape, in brown paper.</summary>
    Silhouette,
}

internal static class Cutouts
{
    private const float EdgeWidth = 12;

    private static readonly SKColor BrownPaper = new(0xB0, 0x94, 0x80);

    public static SKPaint? MakePaint(this Cutout cutout, float scale)
    {
        if (cutout == Cutout.None)
        {
            return null;
        }

        using var shape = SKImageFilter.CreateColorFilter(ToShape(cutout == Cutout.Sticker ? SKColors.White : BrownPaper));
        return new()
        {
            ImageFilter = cutout == Cutout.Silhouette
                ? shape
                : SKImageFilter.CreateMerge(SKImageFilter.CreateDilate(EdgeWidth * scale, EdgeWidth * scale, shape), null),
        };
    }

    /// <summary>One colour wherever the drawing hides more than half of what is behind it.</summary>
    private static SKColorFilter ToShape(SKColor color) => SKColorFilter.CreateColorMatrix(
    [
        0, 0, 0, 0, color.Red / 255f,
        0, 0, 0, 0, color.Green / 255f,
        0, 0, 0, 0, color.Blue / 255f,
        0, 0, 0, 4, -2,
    ]);
}
