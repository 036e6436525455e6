namespace Vostrel.Engine.Text;

/// <summary>A letter where the layout has put it. <see cref="Start"/> lies on the baseline; y grows downwards.</summary>
internal record struct PlacedLetter
{
    public Letter Letter { get; init; }

    public FontFace Face { get; init; }

    public ushort Glyph { get; init; }

    public Sprite? Icon { get; init; }

    public float Size { get; init; }

    public float Advance { get; set; }

    public Vector2 Start { get; set; }

    /// <summary>Clockwise, in radians, about <see cref="Start"/>: letters of a bent line stand at different angles.</summary>
    public float Angle { get; set; }

    public readonly bool IsVisible => Icon != null || Letter.IsVisible && Size > 0;

    public readonly float CapHeight => Size * Face.CapHeight;

    /// <summary>What it turns and grows about.</summary>
    public readonly Vector2 Center => Start + new Vector2(Advance / 2, -CapHeight / 2);

    /// <summary>An icon is a little higher than the capital letters beside it, and centred with them.</summary>
    public readonly Rectangle IconArea
    {
        get
        {
            var height = Size * TextLayout.IconHeight;
            return Rectangle.Around(Center, new(height * Icon!.Size.X / Icon.Size.Y, height));
        }
    }

    public readonly Rectangle Ink
    {
        get
        {
            var shape = Icon == null ? Face.ShapeOf(Glyph).Ink : default;
            var ink = Icon == null ? new Rectangle(Start + shape.Min * Size, shape.Size * Size) : IconArea;
            return Angle == 0 ? ink : ink.TransformedBounds(Matrix3x2.CreateRotation(Angle, Start));
        }
    }
}
