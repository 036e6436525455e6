namespace Vostrel.Engine.Drawing;

/// <summary>How the world lies on the screen: what is in the middle, and how many units of the screen one of the world takes.</summary>
public readonly record struct View(Vector2 Center, float Scale, Vector2 ScreenSize)
{
    /// <summary>The part of the world that can be seen.</summary>
    public Rectangle Area => Rectangle.Around(Center, ScreenSize / Scale);

    public Vector2 ToScreen(Vector2 world) => (world - Center) * Scale + ScreenSize / 2;

    public Vector2 ToWorld(Vector2 screen) => (screen - ScreenSize / 2) / Scale + Center;

    /// <summary>From the world to a picture of that height in pixels, whose y grows downwards.</summary>
    internal Matrix3x2 ToPixels(float height)
    {
        var pixelsPerUnit = height / ScreenSize.Y;
        var scale = Scale * pixelsPerUnit;
        var middle = ScreenSize / 2 * pixelsPerUnit;
        return new(scale, 0, 0, -scale, middle.X - Center.X * scale, middle.Y + Center.Y * scale);
    }
}
