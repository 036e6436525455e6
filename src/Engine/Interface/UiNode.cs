namespace Vostrel.Engine.Interface;

/// <summary>
/// A node with a rectangle. Two anchors, as fractions of the parent's rectangle, say what it is tied to; where they
/// coincide the size is its own, where they lie apart it grows with the parent.
/// </summary>
public partial class UiNode : Node
{
    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 pivot = new(0.5f);
    private Vector2 anchoredPosition;
    private Vector2 sizeDelta = new(100);

    public UiNode(string name = "", Node? parent = null)
        : base(name, parent)
    {
    }

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set
        {
            if (anchorMin != value)
            {
                anchorMin = value;
                OnResized();
            }
        }
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set
        {
            if (anchorMax != value)
            {
                anchorMax = value;
                OnResized();
            }
        }
    }

    /// <summary>The point of the rectangle that is placed, and about which it turns and grows.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot != value)
            {
                pivot = value;
                InvalidatePlacement();
            }
        }
    }

    /// <summary>Where the pivot lies, seen from its place between the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            FinishPlacement();
            return anchoredPosition;
        }
        set
        {
            FinishPlacement();
            if (anchoredPosition != value)
            {
                anchoredPosition = value;
                InvalidatePlacement();
            }
        }
    }

    /// <summary>How much larger the rectangle is than the span between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get
        {
            FinishLayout();
            return sizeDelta;
        }
        set
        {
            askedSize = value;
            if (sizeDelta != value)
            {
                sizeDelta = value;
                OnResized();
            }
        }
    }

    /// <summary>Setting keeps the anchors.</summary>
    public Vector2 Size
    {
        get
        {
            FinishLayout();
            return anchorMin == anchorMax ? sizeDelta : ParentSize * (anchorMax - anchorMin) + sizeDelta;
        }
        set => SizeDelta = anchorMin == anchorMax ? value : value - ParentSize * (anchorMax - anchorMin);
    }

    public float Width
    {
        get => Size.X;
        set => Size = new(value, Size.Y);
    }

    public float Height
    {
        get => Size.Y;
        set => Size = new(Size.X, value);
    }

    /// <summary>From the lower anchor to the rectangle's bottom left corner.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - sizeDelta * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper anchor to the rectangle's top right corner.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + sizeDelta * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The rectangle in the node's own space, in which the pivot is the origin.</summary>
    public Rectangle Rectangle
    {
        get
        {
            var size = Size;
            return new(-pivot * size, size);
        }
    }

    public Rectangle WorldBounds => Rectangle.TransformedBounds(ToWorld);

    public override Vector2 LocalPosition
    {
        get => AnchoredPosition + AnchorPoint;
        set => AnchoredPosition = value - AnchorPoint;
    }

    private Vector2 ParentSize => Parent is UiNode parent ? parent.Size : Vector2.Zero;

    private Vector2 AnchorPoint => Parent is UiNode parent
        ? parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot - parent.pivot)
        : Vector2.Zero;

    /// <summary>Ties the rectangle to its whole parent, with the same margin on every side.</summary>
    public UiNode Stretch(float margin = 0) => Stretch(margin, margin, margin, margin);

    public UiNode Stretch(float left, float bottom, float right, float top)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SetOffsets(new(left, bottom), new(-right, -top));
        return this;
    }

    /// <summary>Ties it to one point of the parent, such as (0, 1) for the top left corner.</summary>
    public UiNode AnchorTo(float x, float y)
    {
        AnchorMin = AnchorMax = new(x, y);
        return this;
    }

    public bool Contains(Vector2 worldPoint) => Rectangle.Contains(ToLocal(worldPoint));

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + sizeDelta * pivot;
    }
}
