using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace Vostrel.Engine.Text;

/// <summary>
/// A text. On a <see cref="UiNode"/> it is kept within the rectangle; elsewhere it stands around the node, 100 of its
/// units to one of the world. <see cref="Drawable.Color"/> tints all of it, which costs nothing, also every frame.
/// </summary>
public sealed partial class Label : Drawable, IMeasured
{
    private readonly MarkupReader markup = new();
    private readonly TextLayout layout = new();
    private readonly TextPicture picture;
    private readonly List<LetterPose> poses = [];
    private string text = "";
    private TextStyle style = TextStyle.Plain;
    private bool hasTags = true;
    private bool lettersAreOld = true;
    private TextBox filledBox;
    private float fit = 1;

    public Label() => picture = new(layout, markup);

    /// <summary>
    /// May hold the tags color, size, b, u, br, sprite index and link: <c>Only &lt;color=#C23A32&gt;3&lt;/color&gt; left</c>.
    /// </summary>
    [AllowNull]
    public string Text
    {
        get => text;
        set
        {
            if (text != value)
            {
                text = value ?? "";
                RenewLetters();
            }
        }
    }

    public TextStyle Style
    {
        get => style;
        set
        {
            if (style == value)
            {
                return;
            }

            var staysInPlace = style.IsLaidOutLike(value);
            style = value;
            picture.LookChanged();
            if (!staysInPlace)
            {
                RenewLetters();
            }
        }
    }

    /// <summary>Where it lies in its rectangle: (0, 0) at the bottom left, (1, 1) at the top right.</summary>
    public Vector2 Alignment { get; set; } = new(0.5f);

    /// <summary>Whether lines end where the rectangle does.</summary>
    public bool Wraps { get; set; } = true;

    /// <summary>Off for what players write: then all of it is text.</summary>
    public bool HasTags
    {
        get => hasTags;
        set
        {
            hasTags = value;
            RenewLetters();
        }
    }

    /// <summary>A text that is too large for its rectangle shrinks down to this size.</summary>
    public float? SmallestSize { get; set; }

    /// <summary>
    /// How much higher the middle of the rectangle is than its ends for a text that follows a bent ribbon.
    /// </summary>
    public float Bend { get; set; }

    /// <summary>Only so many letters are seen, blanks counted; all keep the places they have in the whole text.</summary>
    public int VisibleLetters { get; set; } = int.MaxValue;

    /// <summary>Without tags; blanks and line breaks count.</summary>
    public int LetterCount
    {
        get
        {
            Refresh();
            return layout.Letters.Length;
        }
    }

    /// <summary>What the text takes, in units of the node, as it is laid out now.</summary>
    public Vector2 TextSize
    {
        get
        {
            Refresh();
            return new Vector2(layout.Width, layout.Height) * fit * Unit;
        }
    }

    /// <summary>It reaches beyond its rectangle although it was shrunk as far as it may be, or a word did not fit into a line.</summary>
    public bool Overflows
    {
        get
        {
            Refresh();
            var room = (Sheet?.Size ?? new(float.PositiveInfinity)) + new Vector2(1);
            var lastLineGap = style.Size * (style.LineHeight - 1);
            return layout.HasPartedWord || layout.Width * fit > room.X || (layout.Height - lastLineGap) * fit > room.Y;
        }
    }

    public override Rectangle Bounds
    {
        get
        {
            Refresh();
            var margin = style.Size * (poses.Count > 0 ? 3 : 0.5f);
            return new Rectangle(0, -layout.Height, layout.Width, layout.Height).Expand(margin).TransformedBounds(ToWorld);
        }
    }

    protected internal override int Look
    {
        get
        {
            Refresh();
            if (layout.Letters.IsEmpty)
            {
                return 0;
            }

            var look = HashCode.Combine(ShownColor, ToWorld, VisibleLetters, picture.Version, picture.IsFinal ? 0 : Clock.Frame);
            foreach (var pose in poses)
            {
                look = HashCode.Combine(look, pose.Offset, pose.Scale, pose.Rotation, pose.Color);
            }

            return look;
        }
    }

    private UiNode? Sheet => Node as UiNode;

    private float Unit => Node is UiNode ? 1 : 1 / Sprite.UnitsPerWorldUnit;

    private Matrix3x2 ToWorld => ToNode * Node.ToWorld;

    /// <summary>From the text's top left corner, with y growing upwards.</summary>
    private Matrix3x2 ToNode
    {
        get
        {
            var scale = fit * Unit;
            var box = Sheet?.Rectangle ?? default;
            var free = box.Size - new Vector2(layout.Width, layout.Height) * scale;
            var corner = new Vector2(box.Min.X + free.X * Alignment.X, box.Max.Y - free.Y * (1 - Alignment.Y));
            return new(scale, 0, 0, scale, corner.X, corner.Y);
        }
    }

    public override void Draw(Painter painter)
    {
        Refresh();
        if (layout.Letters.IsEmpty || Color.A <= 0)
        {
            return;
        }

        var usualScale = Node.GetInAncestors<Canvas>()?.Node.WorldScale.X ?? Unit;
        var moving = poses.TrueForAll(static pose => pose.IsStill) ? [] : CollectionsMarshal.AsSpan(poses);
        picture.Draw(painter, Clock.Frame, style, ToWorld, usualScale * fit, VisibleLetters, moving, ShownColor);
    }

    /// <summary>Whether there is anything to see of a letter: not of blanks.</summary>
    public bool IsVisible(int letter)
    {
        Refresh();
        return letter >= 0 && letter < layout.Letters.Length && layout.Letters[letter].IsVisible;
    }

    /// <summary>Moves, grows, turns or colours one letter. It stays so when the text changes.</summary>
    public LetterPose PoseOf(int letter)
    {
        while (poses.Count <= letter)
        {
            poses.Add(new(this));
        }

        return poses[letter];
    }

    /// <summary>The value of the link tag at a point of the world, if there is one.</summary>
    public string? LinkAt(Vector2 worldPoint)
    {
        Refresh();
        if (!Matrix3x2.Invert(ToWorld, out var toText))
        {
            return null;
        }

        var point = Vector2.Transform(worldPoint, toText) * new Vector2(1, -1);
        foreach (var line in layout.Lines)
        {
            foreach (ref readonly var letter in layout.Letters[line.First..line.End])
            {
                if (new Rectangle(letter.Start.X, line.Top, letter.Advance, line.Height).Contains(point))
                {
                    return markup.Looks[letter.Letter.Look].Link;
                }
            }
        }

        return null;
    }

    LayoutWish IMeasured.GetWish(Axis axis)
    {
        Refresh();
        var isElastic = Wraps || SmallestSize != null;
        return axis == Axis.Horizontal
            ? new(isElastic ? 0 : layout.NaturalWidth, layout.NaturalWidth)
            : LayoutWish.Exactly(layout.Height * fit);
    }

    protected internal override void Activated() => Sheet?.MarkForLayout();

    protected internal override void Deactivated() => picture.Dispose();

    private void RenewLetters()
    {
        lettersAreOld = true;
        if (IsActive)
        {
            Sheet?.MarkForLayout();
        }
    }

    private void Refresh()
    {
        var box = Sheet == null
            ? new TextBox(Vector2.Zero, false, null, Alignment.X, 0)
            : new TextBox(Sheet.Size, Wraps, SmallestSize, Alignment.X, Bend);
        if (lettersAreOld)
        {
            markup.Read(text, style.Size, hasTags);
            layout.Shape(markup, style, Runtime.Fonts);
        }

        if (lettersAreOld || !box.IsFilledLike(filledBox, layout.NaturalWidth))
        {
            lettersAreOld = false;
            fit = box.Fill(layout, style);
            picture.LettersChanged(Clock.Frame);
        }

        filledBox = box;
    }
}
