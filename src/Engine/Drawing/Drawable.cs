namespace Vostrel.Engine.Drawing;

/// <summary>
/// A component that shows something. All active ones are sorted into one list: layer, order, place in the tree.
/// Below a canvas or a <see cref="SortingGroup"/> they are sorted in the same way among its members.
/// </summary>
/// <remarks>
/// It is drawn anew only when its <see cref="Look"/> changes. Whatever else <see cref="Draw"/> reads than colour and place has to be
/// added there, or players go on seeing the old picture until something moves before it.
/// </remarks>
[Tracked]
public abstract class Drawable : Component
{
    private Layer layer;
    private int order;
    private Masking masking;
    private bool hasFailed;

    /// <summary>Raised when it comes into the camera's sight (true) or leaves it, also by being hidden or destroyed.</summary>
    public event Action<bool>? ViewChanged;

    public Layer Layer
    {
        get => layer;
        set
        {
            if (layer != value)
            {
                layer = value;
                OrderVersion.Increase();
            }
        }
    }

    public int Order
    {
        get => order;
        set
        {
            if (order != value)
            {
                order = value;
                OrderVersion.Increase();
            }
        }
    }

    public Masking Masking
    {
        get => masking;
        set
        {
            if (masking != value)
            {
                masking = value;
                OrderVersion.Increase();
            }
        }
    }

    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>Multiplied with the colour. Buttons show their state with it.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>What it is drawn in.</summary>
    protected Color ShownColor => Color * Tint;

    /// <summary>Another number for each look, made of all that <see cref="Draw"/> reads.</summary>
    protected internal virtual int Look => HashCode.Combine(ShownColor, Node.ToWorld);

    /// <summary>The part of <see cref="Bounds"/> in which there is anything to see.</summary>
    internal virtual Rectangle SeenBounds => Bounds;

    /// <summary>Those of its neighbours that are drawn from the same one go to Skia together with it.</summary>
    internal virtual Texture? Texture => null;

    internal Appearance LastShown { get; set; }

    /// <summary>Taps stay with it, however transparent it is, and do not reach what lies behind.</summary>
    public bool CatchesTaps { get; set; }

    /// <summary>Where it catches them.</summary>
    public TapArea TapArea { get; set; } = TapArea.Whole;

    /// <summary>Whether any of it lay within the picture when the last frame was drawn.</summary>
    public bool IsInView { get; private set; }

    /// <summary>What it covers, in the world. Outside of the camera's sight it is not drawn.</summary>
    public abstract Rectangle Bounds { get; }

    public abstract void Draw(Painter painter);

    internal void SetInView(bool value)
    {
        IsInView = value;
        try
        {
            ViewChanged?.Invoke(value);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"the view event of \"{Node.Name}\"");
        }
    }

    internal void DrawGuarded(Painter painter)
    {
        var depth = painter.Depth;
        try
        {
            Draw(painter);
        }
        catch (Exception exception)
        {
            while (painter.Depth > depth)
            {
                painter.Pop();
            }

            ReportFault(exception);
        }
    }

    /// <summary>Only the first one: a line for each frame would hide everything else.</summary>
    internal void ReportFault(Exception exception)
    {
        if (!hasFailed)
        {
            hasFailed = true;
            Log.Exception(exception, $"drawing {GetType().Name} on \"{Node.Name}\"");
        }
    }
}
