using Vostrel.Engine.Input;

namespace Vostrel.Engine.Interface;

/// <summary>
/// Moves a content that is larger than its own rectangle: by dragging, with the wheel, or from code. What is dragged
/// across its direction goes on to the scroll view around it.
/// </summary>
public class ScrollView : Component, IDragHandler, IWheelHandler, ILateUpdating
{
    private const float LongestStep = 0.1f;
    private const float SlowestGlide = 1;
    private const float Stretchiness = 0.55f;

    private IDragHandler? outer;
    private Vector2 grip;
    private Vector2 lastPlace;
    private (Extent Horizontal, Extent Vertical)? lastSeen;
    private bool isDragged;

    /// <summary>Raised once in each frame in which the content moved or changed its size, with the normalised position.</summary>
    public event Action<Vector2>? Scrolled;

    /// <summary>Comes after the view's own handling.</summary>
    public event Action<PointerEvent>? DragBegan;

    /// <summary>Comes after the view's own handling.</summary>
    public event Action<PointerEvent>? DragEnded;

    public required UiNode Content { get; set; }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    public ScrollLimit Limit { get; set; }

    /// <summary>About how many seconds the content takes to spring back.</summary>
    public float SpringSeconds { get; set; } = 0.1f;

    /// <summary>The content glides on when it is let go.</summary>
    public bool Glides { get; set; } = true;

    /// <summary>How much of the speed is left after a second of gliding.</summary>
    public float GlideRate { get; set; } = 0.135f;

    public float UnitsPerWheelStep { get; set; } = 120;

    public Scrollbar? HorizontalBar
    {
        get;
        set => Connect(ref field, value, ScrollHorizontally);
    }

    public Scrollbar? VerticalBar
    {
        get;
        set => Connect(ref field, value, ScrollVertically);
    }

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>(0, 0) shows the bottom left end of the content, (1, 1) the top right; beyond the ends it goes on.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(GetNormalized(Axis.Horizontal), GetNormalized(Axis.Vertical));
        set
        {
            SetNormalized(Axis.Horizontal, value.X);
            SetNormalized(Axis.Vertical, value.Y);
        }
    }

    /// <summary>The window through which the content is seen.</summary>
    public UiNode Viewport => Content.Parent as UiNode ?? (UiNode)Node;

    public void OnDragPossible(PointerEvent pointer) => Velocity = Vector2.Zero;

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary || !IsActive)
        {
            return;
        }

        outer = IsAcross(pointer.Position - pointer.PressPosition) ? FindOuter() : null;
        if (outer != null)
        {
            outer.OnDragBegin(pointer);
            return;
        }

        isDragged = true;
        grip = Content.AnchoredPosition - Viewport.ToLocal(pointer.WorldPosition);
        DragBegan?.Invoke(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        outer?.OnDrag(pointer);
        if (!isDragged)
        {
            return;
        }

        var step = Viewport.ToLocal(pointer.WorldPosition) + grip - Content.AnchoredPosition;
        Move(new(Resist(Axis.Horizontal, step.X), Resist(Axis.Vertical, step.Y)));
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        outer?.OnDragEnd(pointer);
        outer = null;
        if (isDragged)
        {
            isDragged = false;
            DragEnded?.Invoke(pointer);
        }
    }

    public void OnWheel(PointerEvent pointer)
    {
        var steps = Vertical ? new Vector2(pointer.Wheel.X, -pointer.Wheel.Y) : new Vector2(pointer.Wheel.X - pointer.Wheel.Y, 0);
        Velocity = Vector2.Zero;
        Move(steps * UnitsPerWheelStep);
        Move(new(ExcessOf(Axis.Horizontal), ExcessOf(Axis.Vertical)));
    }

    public void LateUpdate()
    {
        var seconds = Math.Min(Clock.RealDelta, LongestStep);
        if (seconds > 0)
        {
            if (isDragged)
            {
                var speed = (Content.AnchoredPosition - lastPlace) / seconds;
                Velocity = Glides ? Vector2.Lerp(Velocity, speed, Math.Min(1, seconds * 10)) : Vector2.Zero;
            }
            else
            {
                Glide(seconds);
            }
        }

        Report();
    }

    protected internal override void Activated()
    {
        lastPlace = Content.AnchoredPosition;
        lastSeen = null;
    }

    protected internal override void Deactivated()
    {
        isDragged = false;
        outer = null;
        Velocity = Vector2.Zero;
    }

    private bool IsAcross(Vector2 way) => MathF.Abs(way.X) > MathF.Abs(way.Y) ? !Horizontal : !Vertical;

    private IDragHandler? FindOuter() => Bubbling.FindHandler<IDragHandler>(Node.Parent)?.Get<IDragHandler>();

    private void Glide(float seconds)
    {
        var velocity = Velocity;
        var step = Vector2.Zero;
        for (var axis = Axis.Horizontal; axis <= Axis.Vertical; axis++)
        {
            var along = (int)axis;
            var excess = IsMovable(axis) ? ExcessOf(axis) : 0;
            var speed = velocity[along];
            if (excess != 0 && Limit == ScrollLimit.Elastic)
            {
                step[along] = SpringMotion.Step(0, excess, ref speed, SpringSeconds, seconds);
                speed = MathF.Abs(speed) < SlowestGlide ? 0 : speed;
                step[along] = speed == 0 ? excess : step[along];
            }
            else
            {
                speed = Glides ? speed * MathF.Pow(GlideRate, seconds) : 0;
                speed = MathF.Abs(speed) < SlowestGlide ? 0 : speed;
                step[along] = speed * seconds;
            }

            velocity[along] = speed;
        }

        Velocity = velocity;
        Move(step);
        if (Limit == ScrollLimit.Hard)
        {
            Move(new(ExcessOf(Axis.Horizontal), ExcessOf(Axis.Vertical)));
        }
    }

    private void Move(Vector2 step)
    {
        step = new(Horizontal ? step.X : 0, Vertical ? step.Y : 0);
        if (step != Vector2.Zero)
        {
            Content.AnchoredPosition += step;
        }
    }

    private void Report()
    {
        lastPlace = Content.AnchoredPosition;
        var seen = (Measure(Axis.Horizontal), Measure(Axis.Vertical));
        if (seen == lastSeen)
        {
            return;
        }

        lastSeen = seen;
        var position = NormalizedPosition;
        HorizontalBar?.SetSilently(position.X, seen.Item1.SeenPart);
        VerticalBar?.SetSilently(position.Y, seen.Item2.SeenPart);
        Scrolled?.Invoke(position);
    }

    private bool IsMovable(Axis axis) => axis == Axis.Horizontal ? Horizontal : Vertical;

    private Extent Measure(Axis axis)
    {
        var along = (int)axis;
        var view = Viewport.Rectangle;
        var content = Content.Rectangle;
        var scale = Content.LocalScale[along];
        var start = Content.LocalPosition[along] + content.Min[along] * scale - view.Min[along];
        return new(start, content.Size[along] * scale, view.Size[along]);
    }

    /// <summary>How far the content has to go back so that nothing empty is seen. A short one lies at the start.</summary>
    private float ExcessOf(Axis axis, float step = 0)
    {
        var (start, length, room) = Measure(axis);
        start += step;
        var atEnd = room - length - start;
        if (length <= room)
        {
            return axis == Axis.Horizontal ? -start : atEnd;
        }

        return start > 0 ? -start : Math.Max(0, atEnd);
    }

    /// <summary>The further the content would be dragged out, the less it follows.</summary>
    private float Resist(Axis axis, float step)
    {
        var excess = Limit == ScrollLimit.None ? 0 : ExcessOf(axis, step);
        if (excess == 0 || Limit == ScrollLimit.Hard)
        {
            return step + excess;
        }

        var room = Measure(axis).Room;
        var stretched = room * (1 - 1 / (MathF.Abs(excess) * Stretchiness / room + 1));
        return step + excess - MathF.CopySign(stretched, excess);
    }

    private float GetNormalized(Axis axis)
    {
        var (start, length, room) = Measure(axis);
        return length > room ? -start / (length - room) : axis == Axis.Horizontal ? 0 : 1;
    }

    private void SetNormalized(Axis axis, float value)
    {
        var (start, length, room) = Measure(axis);
        if (length > room)
        {
            var place = Content.AnchoredPosition;
            place[(int)axis] -= start + value * (length - room);
            Content.AnchoredPosition = place;
        }
    }

    private void ScrollHorizontally(float value)
    {
        Velocity = Vector2.Zero;
        SetNormalized(Axis.Horizontal, value);
    }

    private void ScrollVertically(float value)
    {
        Velocity = Vector2.Zero;
        SetNormalized(Axis.Vertical, value);
    }

    private static void Connect(ref Scrollbar? field, Scrollbar? value, Action<float> scroll)
    {
        if (field != null)
        {
            field.Changed -= scroll;
        }

        field = value;
        if (field != null)
        {
            field.Changed += scroll;
        }
    }

    /// <summary>The content along one axis: where it begins, seen from the viewport's edge, and the lengths of both.</summary>
    private readonly record struct Extent(float Start, float Length, float Room)
    {
        public float SeenPart => Length > Room ? Room / Length : 1;
    }
}
