/*
 * Works out how much room a row or column wants, then lays out its children in the room it has.
 * Measuring adds up the children's wishes along the direction and takes the largest across it.
 * Placing reads the wishes again and divides the node's actual size: along the direction the
 * children share spare room or shortage, across it each is placed by itself.
 */
namespace Vostrel.Engine.Interface;

/// <summary>Places its children one after the other, along one axis.</summary>
public abstract class LinearGroup : LayoutGroup
{
    private readonly Axis direction;

    private protected LinearGroup(Axis direction) => this.direction = direction;

    public float Spacing
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Gives each child the whole room across the direction, not only what it prefers.</summary>
    public bool FillAcross
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>
    /// Gaps lie only between children, so an empty group has none rather than a negative one.
    /// </summary>
    private float AllSpacing => Spacing * Math.Max(0, Items.Count - 1);

    protected override void MeasureWidth() => Measure(Axis.Horizontal);

    protected override void MeasureHeight() => Measure(Axis.Vertical);

    protected override void PlaceHorizontally() => PlaceItems(Axis.Horizontal);

    protected override void PlaceVertically() => PlaceItems(Axis.Vertical);

    private new void Measure(Axis axis)
    {
        var total = axis == direction ? SumOfWishes() : LargestWish(axis);
        var around = Margins.Sum(axis) + (axis == direction ? AllSpacing : 0);
        SetWish(axis, new(total.Minimum + around, total.Preferred + around, total.Flexible));
    }

    private LayoutWish SumOfWishes()
    {
        var sum = default(LayoutWish);
        foreach (var item in Items)
        {
            var wish = LayoutWish.Of(item, direction);
            sum = new(sum.Minimum + wish.Minimum, sum.Preferred + wish.Preferred, sum.Flexible + wish.Flexible);
        }

        return sum;
    }

    private LayoutWish LargestWish(Axis axis)
    {
        var largest = default(LayoutWish);
        foreach (var item in Items)
        {
            largest = LayoutWish.Larger(largest, LayoutWish.Of(item, axis));
        }

        return largest;
    }

    private void PlaceItems(Axis axis)
    {
        if (axis == direction)
        {
            PlaceAlong();
        }
        else
        {
            PlaceAcross(axis);
        }
    }

    /// <summary>All get what they prefer and share the rest; or, in a group that is too short, each gives way evenly.</summary>
    private void PlaceAlong()
    {
        var total = SumOfWishes();
        var room = UiNode.Size[(int)direction] - Margins.Sum(direction) - AllSpacing;
        var spare = Math.Max(0, room - total.Preferred);
        // How far all go from preferred towards minimum. Children that prefer 200 together, need
        // 100 and have room for 150 give 0.5, so one with 100 and 50 gets 75. It stops at 1, where
        // the children may stick out. Equal totals are left out, as they would divide by zero.
        var shrink = total.Preferred > total.Minimum
            ? Math.Clamp((total.Preferred - room) / (total.Preferred - total.Minimum), 0, 1)
            : 0;
        // With flexible children and spare room the row begins at the margin; otherwise its shrunk
        // length, gaps included, decides where it starts.
        var start = total.Flexible > 0 && spare > 0
            ? Margins.Before(direction)
            : StartOf(direction, total.Preferred - shrink * (total.Preferred - total.Minimum) + AllSpacing);
        foreach (var item in Items)
        {
            var wish = LayoutWish.Of(item, direction);
            var length = wish.Preferred - shrink * (wish.Preferred - wish.Minimum);
            if (total.Flexible > 0)
            {
                // Shares that add up to less than 1 leave room empty: a lone 0.5 takes 50 of 100
                // spare units, while 1 and 3 take 25 and 75.
                length += spare * wish.Flexible / Math.Max(1, total.Flexible);
            }

            Place(item, direction, start, length);
            start += length + Spacing;
        }
    }

    private void PlaceAcross(Axis axis)
    {
        var room = UiNode.Size[(int)axis] - Margins.Sum(axis);
        foreach (var item in Items)
        {
            var wish = LayoutWish.Of(item, axis);
            // The minimum wins over the room, so a child may be longer than the group is wide.
            var length = FillAcross || wish.Flexible > 0
                ? Math.Max(room, wish.Minimum)
                : Math.Max(wish.Minimum, Math.Min(room, wish.Preferred));
            Place(item, axis, StartOf(axis, length), length);
        }
    }
}
