/*
 * Scrolls by changing the anchored position of the content, which is the one place where the
 * scroll state is kept. Pointer handlers, bars and the normalised position move it at once;
 * LateUpdate then either measures the speed of a drag or lets the content glide and spring back.
 * At its end it reports to the bars and listeners what has changed since the last report.
 * ScrollExtent supplies the measurements for each axis, taken afresh whenever they are needed. A
 * drag belongs either to this view or to an outer one, from its beginning to its end.
 */
namespace Vostrel.Engine.Interface;

/// <summary>
/// Moves a content that is larger than its own rectangle: by dragging, with the wheel, or from code. What is dragged
/// across its direction goes on to the scroll view around it.
/// </summary>
public class ScrollView : Component, IDragHandler, IWheelHandler, ILateUpdating
{
    /// <summary>
    /// Seconds; a frame that took longer counts as this much, so that a hitch doesn't throw the
    /// content far.
    /// </summary>
    private const float LongestStep = 0.1f;
    /// <summary>
    /// Units a second; anything slower counts as standing still, since fading by a factor alone
    /// would never reach zero.
    /// </summary>
    private const float SlowestGlide = 1;

    /// <summary>
    /// Set only while a drag is passed on; isDragged stays false for that drag.
    /// </summary>
    private IDragHandler? outer;
    /// <summary>
    /// From the pointer to the content's position, in the viewport's coordinates, so that the
    /// content doesn't jump when it is gripped.
    /// </summary>
    private Vector2 grip;
    private Vector2 lastPlace;
    private (ScrollExtent Horizontal, ScrollExtent Vertical)? lastSeen;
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
        get => new(Measure(Axis.Horizontal).Normalized, Measure(Axis.Vertical).Normalized);
        // Goes past Move, so it also works along an axis that is closed to dragging. With a
        // content of 1000 in a window of 400 that starts at 0, a value of 0.5 moves it by -300. A
        // content that isn't longer than the window stays where it is.
        set => Content.AnchoredPosition += new Vector2(
            Measure(Axis.Horizontal).StepTo(value.X),
            Measure(Axis.Vertical).StepTo(value.Y));
    }

    /// <summary>The window through which the content is seen.</summary>
    public UiNode Viewport => Content.Parent as UiNode ?? (UiNode)Node;

    /// <summary>
    /// Stops a running glide before the drag itself has begun.
    /// </summary>
    public void OnDragPossible(PointerEvent pointer) => Velocity = Vector2.Zero;

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary || !IsActive)
        {
            return;
        }

        // The way since the press decides once for the whole drag. Without an outer handler this
        // view keeps the drag, even one across its direction.
        outer = IsAcross(pointer.Position - pointer.PressPosition) ? FindOuter<IDragHandler>() : null;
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

        // Measured from where the pointer wants the content, not from its last step, so resistance
        // depends on how far it is pulled out and doesn't add up from event to event.
        var step = Viewport.ToLocal(pointer.WorldPosition) + grip - Content.AnchoredPosition;
        Move(new(Measure(Axis.Horizontal).Resist(step.X, Limit), Measure(Axis.Vertical).Resist(step.Y, Limit)));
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
        var turn = pointer.Wheel;
        if (IsAcross(turn))
        {
            if (FindOuter<IWheelHandler>() is { } around)
            {
                around.OnWheel(pointer);
                return;
            }

            // Nobody around takes the turn, so it serves the other axis: a wheel turned by (0, 1)
            // in a view that only scrolls sideways becomes (-1, 0) and moves the content 120 units
            // to the right.
            turn = new(-turn.Y, -turn.X);
        }

        Velocity = Vector2.Zero;
        Move(-turn * UnitsPerWheelStep);
        // The wheel stops at the ends under every limit, without springing.
        MoveBack();
    }

    public void LateUpdate()
    {
        var seconds = Math.Min(Clock.RealDelta, LongestStep);
        // Without time there is no speed to work out, and the division below would fail; the
        // report still follows.
        if (seconds > 0)
        {
            if (isDragged)
            {
                var speed = (Content.AnchoredPosition - lastPlace) / seconds;
                // Blends in a sixth of the new speed at 60 frames a second, so one uneven frame
                // before letting go hardly changes the glide.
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
        // Makes the next report go out even if nothing has moved.
        lastSeen = null;
    }

    protected internal override void Deactivated()
    {
        // The drag is dropped here, so DragEnded isn't raised for it later.
        isDragged = false;
        outer = null;
        Velocity = Vector2.Zero;
    }

    /// <summary>
    /// The larger part of the way counts, and a tie counts as vertical.
    /// </summary>
    private bool IsAcross(Vector2 way) => MathF.Abs(way.X) > MathF.Abs(way.Y) ? !Horizontal : !Vertical;

    /// <summary>
    /// Begins at the parent, or the view would find itself.
    /// </summary>
    private T? FindOuter<T>() where T : class => Bubbling.FindHandler<T>(Node.Parent)?.Get<T>();

    private void Glide(float seconds)
    {
        var velocity = Velocity;
        var step = Vector2.Zero;
        for (var axis = Axis.Horizontal; axis <= Axis.Vertical; axis++)
        {
            var along = (int)axis;
            var excess = (axis == Axis.Horizontal ? Horizontal : Vertical) ? Measure(axis).Excess : 0;
            var speed = velocity[along];
            if (excess != 0 && Limit == ScrollLimit.Elastic)
            {
                // The content's present place is 0 and the way back is the target, so the result
                // is the step itself.
                step[along] = SpringMotion.Step(0, excess, ref speed, SpringSeconds, seconds);
                speed = MathF.Abs(speed) < SlowestGlide ? 0 : speed;
                // Once the spring is nearly at rest, the remainder is covered in one go.
                step[along] = speed == 0 ? excess : step[along];
            }
            else
            {
                // The power makes the fading independent of the frame rate: at 0.135 a speed of
                // 1000 is 135 after a second, in however many steps.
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
            MoveBack();
        }
    }

    private void MoveBack() => Move(new(Measure(Axis.Horizontal).Excess, Measure(Axis.Vertical).Excess));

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
        // Must follow the movement and the speed measurement of this frame, as the next drag speed
        // is taken from here.
        lastPlace = Content.AnchoredPosition;
        var (across, down) = (Measure(Axis.Horizontal), Measure(Axis.Vertical));
        if ((across, down) == lastSeen)
        {
            return;
        }

        lastSeen = (across, down);
        // Set silently, or the bars would raise Changed, scroll the view in turn and stop its
        // glide.
        HorizontalBar?.SetSilently(across.Normalized, across.SeenPart);
        VerticalBar?.SetSilently(down.Normalized, down.SeenPart);
        Scrolled?.Invoke(new(across.Normalized, down.Normalized));
    }

    private ScrollExtent Measure(Axis axis) => ScrollExtent.Of(Content, Viewport, axis);

    private void ScrollHorizontally(float value)
    {
        Velocity = Vector2.Zero;
        Content.AnchoredPosition += new Vector2(Measure(Axis.Horizontal).StepTo(value), 0);
    }

    private void ScrollVertically(float value)
    {
        Velocity = Vector2.Zero;
        Content.AnchoredPosition += new Vector2(0, Measure(Axis.Vertical).StepTo(value));
    }

    private static void Connect(ref Scrollbar? field, Scrollbar? value, Action<float> scroll)
    {
        // Delegates for the same method and object are equal, so this removes what an earlier call
        // added.
        field?.Changed -= scroll;

        field = value;
        field?.Changed += scroll;
    }
}
