namespace Vostrel.Engine.Text;

/// <summary>Whole pixels of a picture, y growing downwards.</summary>
internal readonly record struct PixelArea(int Left, int Top, int Width, int Height)
{
    /// <summary>An empty edge, so that the border of what is drawn stays soft when it lies between pixels.</summary>
    private const int Margin = 1;

    public int Bottom => Top + Height;

    public bool IsEmpty => Width <= 0 || Height <= 0;

    public static PixelArea Around(Rectangle area, float scale)
    {
        if (area.Width <= 0 || area.Height <= 0)
        {
            return default;
        }

        var min = area.Min * scale;
        var max = area.Max * scale;
        var (left, top) = ((int)MathF.Floor(min.X) - Margin, (int)MathF.Floor(min.Y) - Margin);
        return new(left, top, (int)MathF.Ceiling(max.X) + Margin - left, (int)MathF.Ceiling(max.Y) + Margin - top);
    }

    /// <summary>These pixels, as they lie in a texture, with the pivot where the area was counted from.</summary>
    public Sprite ToSprite(Texture texture, int x, int y, float pixelsPerUnit)
    {
        var pixels = new Vector2(Width, Height);
        var size = pixels / pixelsPerUnit;
        return new()
        {
            Name = "text",
            Texture = texture,
            Pixels = new(new(x, y), pixels),
            Size = size,
            Trimmed = new(Vector2.Zero, size),
            Pivot = new Vector2(-Left, Bottom) / pixels,
        };
    }
}
