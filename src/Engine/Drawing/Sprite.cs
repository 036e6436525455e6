using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>
/// A part of a texture that is drawn as one thing. Sizes are in design units: pixels of a 1080 x 1920 screen,
/// of which 100 make one unit of the world.
/// </summary>
public sealed class Sprite
{
    public const float UnitsPerWorldUnit = 100;

    public required string Name { get; init; }

    public required Texture Texture { get; init; }

    /// <summary>The pixels in the texture, from its top left corner, without the empty margin.</summary>
    public required Rectangle Pixels { get; init; }

    /// <summary>The whole size, margins that were cut away included.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>Where the pixels lie within <see cref="Size"/>, y upwards.</summary>
    public required Rectangle Trimmed { get; init; }

    /// <summary>The point that is put at the node's place, as fractions of the size from the bottom left.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>Widths of the edges that keep their size when the sprite is stretched: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    public bool HasBorder => Border != Vector4.Zero;

    /// <summary>White all over, for plain areas of colour.</summary>
    public static Sprite Solid { get; } = new()
    {
        Name = "solid",
        Texture = Texture.Fill(Color.White),
        Pixels = new(1, 1, 2, 2),
        Size = new(UnitsPerWorldUnit),
        Trimmed = new(Vector2.Zero, new(UnitsPerWorldUnit)),
    };

    /// <summary>The whole texture as one sprite, a unit for each pixel.</summary>
    public static Sprite Whole(Texture texture, string name = "") => new()
    {
        Name = name,
        Texture = texture,
        Pixels = new(Vector2.Zero, texture.Size),
        Size = texture.Size,
        Trimmed = new(Vector2.Zero, texture.Size),
    };

    /// <summary>What is there at a point given in units from the bottom left corner of the sprite.</summary>
    public Color ColorAt(Vector2 point)
    {
        var share = (point - Trimmed.Min) / Trimmed.Size;
        return share.X is >= 0 and < 1 && share.Y is > 0 and <= 1
            ? Texture.ColorAt((int)(Pixels.Min.X + share.X * Pixels.Width), (int)(Pixels.Min.Y + (1 - share.Y) * Pixels.Height))
            : Color.Clear;
    }

    /// <summary>How far the picture reaches beyond its size on any side, as shadows do.</summary>
    internal float Overhang
    {
        get
        {
            var beyond = Vector2.Max(-Trimmed.Min, Trimmed.Max - Size);
            return Math.Max(0, Math.Max(beyond.X, beyond.Y));
        }
    }

    /// <summary>How large the borders may be drawn in an area; less than 1 where they are wider than it. All shrink alike, so round corners stay round.</summary>
    internal float LargestBorderScale(Vector2 area) =>
        Math.Min(area.X / Math.Max(Border.X + Border.Z, 1), area.Y / Math.Max(Border.Y + Border.W, 1));

    internal SKRect Source => new(Pixels.Min.X, Pixels.Min.Y, Pixels.Max.X, Pixels.Max.Y);

    /// <summary>From the pixels, counted from their own top left corner, to the sprite's units around its pivot.</summary>
    internal Matrix3x2 FromPixels => new(
        Trimmed.Width / Pixels.Width, 0,
        0, -Trimmed.Height / Pixels.Height,
        Trimmed.Min.X - Pivot.X * Size.X, Trimmed.Max.Y - Pivot.Y * Size.Y);
}
