using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>
/// A part of a texture that is drawn as one thing. Sizes are in design units: pixels of a 1080 x 1920 screen,
/// of which 100 make one unit of the world.
/// </summary>
public sealed class Sprite
{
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

    /// <summary>How many of its units make one unit of the world.</summary>
    public float UnitsPerWorldUnit { get; init; } = 100;

    internal SKRect Source => new(Pixels.Min.X, Pixels.Min.Y, Pixels.Max.X, Pixels.Max.Y);

    /// <summary>From the pixels, counted from their own top left corner, to the sprite's units around its pivot.</summary>
    internal Matrix3x2 FromPixels => new(
        Trimmed.Width / Pixels.Width, 0,
        0, -Trimmed.Height / Pixels.Height,
        Trimmed.Min.X - Pivot.X * Size.X, Trimmed.Max.Y - Pivot.Y * Size.Y);
}
