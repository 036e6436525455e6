namespace Vostrel.Engine.Text;

/// <summary>What a text has to fit into, and how.</summary>
internal readonly record struct TextBox(Vector2 Size, bool Wraps, float? SmallestSize, float Alignment, float Bend)
{
    private const int FittingSteps = 8;

    /// <summary>Most texts fit in easily and look the same when their box grows or shrinks a little.</summary>
    public bool IsFilledLike(in TextBox other, float naturalWidth) =>
        this == other
        || this == other with { Size = Size }
        && SmallestSize == null
        && Bend == 0
        && (!Wraps || naturalWidth <= Math.Min(Size.X, other.Size.X));

    /// <summary>Puts the letters into lines, and says by how much all must be shrunk.</summary>
    public float Fill(TextLayout layout, TextStyle style)
    {
        var scale = Fit(layout, style);
        if (Wraps && (Alignment == 0.5f || layout.EndsShort))
        {
            layout.Balance(style, Alignment);
        }

        if (Bend != 0)
        {
            layout.Bend((Size.X * Size.X / (8 * Bend) + Bend / 2) / scale);
        }

        return scale;
    }

    private float Fit(TextLayout layout, TextStyle style)
    {
        if (Fits(layout, style, 1) || SmallestSize == null)
        {
            return 1;
        }

        var (tooLarge, fitting) = (1f, Math.Min(1, SmallestSize.Value / style.Size));
        for (var step = 0; step < FittingSteps; step++)
        {
            var middle = (tooLarge + fitting) / 2;
            (tooLarge, fitting) = Fits(layout, style, middle) ? (tooLarge, middle) : (middle, fitting);
        }

        Fits(layout, style, fitting);
        return fitting;
    }

    /// <summary>The room between lines need not fit in below the last one.</summary>
    private bool Fits(TextLayout layout, TextStyle style, float scale)
    {
        layout.Arrange(style, Wraps ? Size.X / scale : float.PositiveInfinity, Alignment);
        return !layout.HasPartedWord
            && layout.Width * scale <= Size.X
            && (layout.Height - style.Size * (style.LineHeight - 1)) * scale <= Size.Y;
    }
}
