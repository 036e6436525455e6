namespace Vostrel.Engine.Drawing;

/// <summary>
/// What the player looks at, measured in units that do not depend on the window: at least 1080 x 1920 of them fit in,
/// whatever its shape. The pointer, the thresholds of gestures and the screen canvases use them; the origin is the
/// bottom left corner.
/// </summary>
public sealed class Screen
{
    public static readonly Vector2 SmallestSize = new(1080, 1920);

    public int PixelWidth { get; private set; }

    public int PixelHeight { get; private set; }

    public Vector2 Size { get; private set; }

    public float PixelsPerUnit { get; private set; }

    /// <summary>Where nothing covers the picture: on a desktop the whole window.</summary>
    public Rectangle SafeArea => new(Vector2.Zero, Size);

    public Screen() => Resize((int)SmallestSize.X, (int)SmallestSize.Y);

    public void Resize(int pixelWidth, int pixelHeight)
    {
        PixelWidth = Math.Max(1, pixelWidth);
        PixelHeight = Math.Max(1, pixelHeight);
        PixelsPerUnit = Math.Min(PixelWidth / SmallestSize.X, PixelHeight / SmallestSize.Y);
        Size = new Vector2(PixelWidth, PixelHeight) / PixelsPerUnit;
    }

    /// <summary>From a place in the window, counted from its top left corner as the system does.</summary>
    public Vector2 FromPixels(Vector2 pixels) => new(pixels.X / PixelsPerUnit, Size.Y - pixels.Y / PixelsPerUnit);
}
