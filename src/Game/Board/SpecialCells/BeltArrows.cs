using SkiaSharp;

namespace Pelorin.BubbleMinigame;

/// <summary>The arrows of one belt. They run on, but are only seen on the belt itself.</summary>
/// <param name="arrows">One cell's worth of arrows longer than the belt at either end.</param>
/// <param name="belt">The belt around the cell's middle, with y growing downwards.</param>
internal sealed class BeltArrows(Sprite? arrows, SKPath belt) : Drawable
{
    private const float UnitsPerWorldUnit = 98;

    /// <summary>How far they have run along a straight belt, in units of the world.</summary>
    public float Shift { get; set; }

    /// <summary>How far they have run around the middle of a ring of belts, in degrees.</summary>
    public float Turn { get; set; }

    /// <summary>Where that middle lies.</summary>
    public Vector2 Center { get; init; }

    public override Rectangle Bounds => Rectangle.Around(Node.Position, new(2));

    protected override int Look => HashCode.Combine(base.Look, Shift, Turn);

    public override void Draw(Painter painter)
    {
        if (arrows == null)
        {
            return;
        }

        var arrowsToNode = Matrix3x2.CreateScale(1 / Sprite.UnitsPerWorldUnit)
            * Matrix3x2.CreateRotation(Turn * (MathF.PI / 180))
            * Matrix3x2.CreateTranslation(Center + new Vector2(0, Shift));
        painter.PushClip(belt, Matrix3x2.CreateScale(1 / UnitsPerWorldUnit) * Node.ToWorld);
        painter.Draw(arrows, arrowsToNode * Node.ToWorld, ShownColor);
        painter.Pop();
    }
}
