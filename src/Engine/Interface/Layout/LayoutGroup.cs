namespace Vostrel.Engine.Interface;

/// <summary>
/// Places the children of its node. A group of one's own answers four calls, in this order: how wide it wants to be,
/// where its children lie horizontally, how high it wants to be, where they lie vertically.
/// </summary>
public abstract class LayoutGroup : LayoutPart, IMeasured
{
    private readonly List<UiNode> items = [];
    private readonly LayoutWish[] wishes = new LayoutWish[2];

    public Margins Margins
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Where the children lie if there is room to spare: (0, 1) is the top left corner.</summary>
    public Vector2 Alignment
    {
        get;
        set => Change(ref field, value);
    } = new(0, 1);

    /// <summary>The children that are to be placed, in their order.</summary>
    protected IReadOnlyList<UiNode> Items => items;

    protected UiNode UiNode => (UiNode)Node;

    public LayoutWish GetWish(Axis axis) => wishes[(int)axis];

    internal void Measure(Axis axis)
    {
        if (axis == Axis.Horizontal)
        {
            CollectItems();
            MeasureWidth();
        }
        else
        {
            MeasureHeight();
        }
    }

    internal void Place(Axis axis)
    {
        if (axis == Axis.Horizontal)
        {
            PlaceHorizontally();
        }
        else
        {
            PlaceVertically();
        }
    }

    protected abstract void MeasureWidth();

    protected abstract void PlaceHorizontally();

    protected abstract void MeasureHeight();

    protected abstract void PlaceVertically();

    /// <summary>What the group asks of those around it, its margins included.</summary>
    protected void SetWish(Axis axis, LayoutWish wish) => wishes[(int)axis] = wish;

    protected static LayoutWish WishOf(UiNode item, Axis axis) => LayoutWish.Of(item, axis);

    /// <param name="start">From the left edge of the group, or from its top.</param>
    protected static void Place(UiNode item, Axis axis, float start, float length) =>
        item.PlaceFromTopLeft(axis, start, length);

    /// <summary>Where something begins that is <paramref name="length"/> long and aligned within the margins.</summary>
    protected float StartOf(Axis axis, float length)
    {
        var room = UiNode.Size[(int)axis] - Margins.Sum(axis) - length;
        return Margins.Before(axis) + room * (axis == Axis.Horizontal ? Alignment.X : 1 - Alignment.Y);
    }

    private void CollectItems()
    {
        items.Clear();
        foreach (var child in Node.ChildList)
        {
            if (child is UiNode { ActiveInHierarchy: true } item && item.Get<LayoutElement>() is not { IsIgnored: true })
            {
                items.Add(item);
            }
        }
    }
}
