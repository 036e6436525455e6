namespace Vostrel.Engine.Interface;

/// <summary>Fills the rectangle of its node with a sprite. Borders keep their width; what a gauge hides is cut off.</summary>
public sealed class Image : Picture
{
    private readonly PieShape pie = new();

    public Image()
    {
    }

    public Image(Sprite? sprite) => Sprite = sprite;

    /// <summary>Leaves free room in the rectangle rather than distort the picture.</summary>
    public bool KeepsAspect { get; set; }

    public FillDirection FillDirection { get; set; }

    /// <summary>How much of the picture is shown, from 0 to 1.</summary>
    public float FillAmount { get; set; } = 1;

    protected override Rectangle Area
    {
        get
        {
            var rectangle = ((UiNode)Node).Rectangle;
            if (!KeepsAspect || ShownSprite is not { } sprite)
            {
                return rectangle;
            }

            var scale = rectangle.Size / sprite.Size;
            return Rectangle.Around(rectangle.Center, sprite.Size * Math.Min(scale.X, scale.Y));
        }
    }

    protected override float UnitScale => 1;

    protected override Vector2 FlipCenter => ((UiNode)Node).Rectangle.Center;

    protected internal override int Look => HashCode.Combine(base.Look, FillDirection, FillAmount);

    /// <summary>Gives the rectangle the size of the sprite.</summary>
    public void TakeNaturalSize()
    {
        if (Sprite != null)
        {
            ((UiNode)Node).Size = Sprite.Size;
        }
    }

    public override void Draw(Painter painter)
    {
        if (FillAmount >= 1)
        {
            base.Draw(painter);
            return;
        }

        if (FillAmount <= 0 || ShownSprite == null)
        {
            return;
        }

        var area = Area;
        if (FillDirection is FillDirection.Clockwise or FillDirection.CounterClockwise)
        {
            painter.PushClip(pie.Cut(area.Size, FillAmount, FillDirection == FillDirection.Clockwise), Matrix3x2.CreateTranslation(area.Center) * Node.ToWorld);
        }
        else
        {
            painter.PushClip(PartOf(area), Node.ToWorld);
        }

        base.Draw(painter);
        painter.Pop();
    }

    private Rectangle PartOf(Rectangle area)
    {
        var part = area.Size * FillAmount;
        return FillDirection switch
        {
            FillDirection.ToRight => area with { Size = new(part.X, area.Height) },
            FillDirection.ToLeft => new(area.Max.X - part.X, area.Min.Y, part.X, area.Height),
            FillDirection.Up => area with { Size = new(area.Width, part.Y) },
            _ => new(area.Min.X, area.Max.Y - part.Y, area.Width, part.Y),
        };
    }
}
