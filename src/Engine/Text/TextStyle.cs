namespace Vostrel.Engine.Text;

/// <summary>
/// How a text looks. All widths and distances are fractions of the size, so that one style serves texts of any size:
/// <c>Styles.OnButton with { Size = 108 }</c>.
/// </summary>
public sealed record TextStyle
{
    /// <summary>Outlined texts from this size on get a second copy of their outline below, which gives them depth.</summary>
    private const float SmallestWithDepth = 78;

    public static readonly TextStyle Plain = new();

    public string Family { get; init; } = FontLibrary.DefaultFamily;

    public FontWeight Weight { get; init; } = FontWeight.ExtraBold;

    public float Size { get; init; } = 40;

    public Color Color { get; init; } = Color.White;

    /// <summary>Set where the letters change their colour from top to bottom.</summary>
    public Color? BottomColor { get; init; }

    public Color? Outline { get; init; }

    public float OutlineWidth { get; init; } = 0.15f;

    /// <summary>Colour of a copy that lies under the text, a little lower.</summary>
    public Color? Underlay { get; init; }

    public float UnderlayDrop { get; init; } = 0.055f;

    public float LetterSpacing { get; init; }

    /// <summary>From one line to the next.</summary>
    public float LineHeight { get; init; } = 1.35f;

    internal Color? ShownUnderlay => Underlay ?? (Size >= SmallestWithDepth ? Outline : null);

    internal bool IsLaidOutLike(TextStyle other) =>
        Family == other.Family
        && Weight == other.Weight
        && Size == other.Size
        && LetterSpacing == other.LetterSpacing
        && LineHeight == other.LineHeight;
}
