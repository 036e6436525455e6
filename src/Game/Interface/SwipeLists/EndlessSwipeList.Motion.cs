namespace Vostrel.Ui.Lists;

/// <summary>How it follows the pointer, glides on and comes to rest.</summary>
public sealed partial class EndlessSwipeList
{
    /// <summary>From here on the ends of a list are walls.</summary>
    private const float Unyielding = 10;

    /// <summary>A pointer that has rested for so many seconds gives the list no swing.</summary>
    private const float RestSeconds = 0.1f;

    /// <summary>Cells that have passed the beginning of the window.</summary>
    private float position;

    /// <summary>Cells a second.</summary>
    private float velocity;
    private float? target;
    private bool isDragged;
    private double lastDragTime;

    /// <summary>How much of its speed it loses in a second.</summary>
    public float Damping { get; init; } = 3;

    /// <summary>Cells a second for each cell that is left to go.</summary>
    public float AutoScrollVelocity { get; init; } = 8;

    /// <summary>How much of the wanted speed it takes on in a frame.</summary>
    public float Acceleration { get; init; } = 0.33f;

    /// <summary>Slower than this share of <see cref="AutoScrollVelocity"/>, it looks for its place of rest.</summary>
    public float SnapThreshold { get; init; } = 1 / 32f;

    /// <summary>How much each cell beyond the ends holds back a pull. Above 10 it can't be pulled there.</summary>
    public float EdgeDamping { get; init; } = 0.25f;

    /// <summary>Up and to the right is 1.</summary>
    private int Heading => Axis == Axis.Horizontal == (Direction == ScrollDirection.Forward) ? 1 : -1;

    private float SlowestGlide => SnapThreshold * AutoScrollVelocity;

    public void OnPress(PointerEvent pointer)
    {
        velocity = 0;
        target = null;
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        isDragged = true;
        target = null;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (ItemCount == 0)
        {
            return;
        }

        var way = -pointer.Movement[(int)Axis] * Heading;
        var beyond = IsEndless ? 0 : way < 0 ? -position : position - Last;
        way *= 1 - Math.Clamp(beyond * EdgeDamping, 0, 1);
        var before = position;
        position = Track.ItemAt(Track.WayTo(position) + way);
        if (!IsEndless)
        {
            var room = EdgeDamping > Unyielding ? 0 : ItemsPerPage / 2f;
            position = Math.Clamp(position, -room, Last + room);
        }

        velocity = Clock.RealDelta > 0 ? (velocity + (position - before) / Clock.RealDelta) / 2 : 0;
        lastDragTime = Clock.RealNow;
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        isDragged = false;
        if (Clock.RealNow - lastDragTime > RestSeconds)
        {
            velocity = 0;
        }
    }

    protected override void Deactivated() => isDragged = false;

    /// <summary>An endless one takes the shorter way round.</summary>
    private void ScrollTo(float item)
    {
        CountCells();
        target = IsEndless
            ? item + MathF.Round((position - item) / PaddedItemCount) * PaddedItemCount
            : Math.Clamp(item, 0, Last);
    }

    private void Move(float seconds)
    {
        if (target is { } place)
        {
            Approach(place, seconds);
            return;
        }

        position += velocity * seconds;
        velocity -= velocity * Math.Min(1, Damping * seconds);
        if (MathF.Abs(velocity) <= SlowestGlide || !IsEndless && (position < 0 || position > Last))
        {
            Stop();
        }
    }

    private void Approach(float place, float seconds)
    {
        var way = place - position;
        var wanted = MathF.CopySign(Math.Max(MathF.Abs(way) * AutoScrollVelocity, SlowestGlide), way);
        var slowsDown = wanted * velocity >= 0 && MathF.Abs(wanted) < MathF.Abs(velocity);
        velocity = slowsDown ? wanted : velocity + (wanted - velocity) * Acceleration;
        position += velocity * seconds;
        if (MathF.Abs(way) < 0.005f || (place - position) * way <= 0)
        {
            position = IsEndless ? (place % PaddedItemCount + PaddedItemCount) % PaddedItemCount : place;
            velocity = 0;
            target = null;
            EventAutoScrollFinished?.Invoke();
        }
    }

    /// <summary>None where it may stay.</summary>
    private float? FindRest()
    {
        var rest = SnapMode switch
        {
            SnapMode.Item => MathF.Round(position),
            SnapMode.Page => MathF.Round(position / ItemsPerPage) * ItemsPerPage,
            _ => position,
        };
        rest = IsEndless ? rest : position >= Last ? Last : Math.Clamp(rest, 0, Last);
        return MathF.Abs(rest - position) > 0.001f ? rest : null;
    }
}
