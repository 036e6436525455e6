namespace Vostrel.Engine.Input;

/// <summary>
/// Pointer, touches and keys as they are in this frame. Places are in screen units with the origin at the bottom
/// left, the same in every window.
/// </summary>
public sealed class InputState
{
    private const long Mouse = long.MinValue;

    private readonly ButtonSet buttons = new(Enum.GetValues<PointerButton>().Length);
    private readonly ButtonSet keys = new(Enum.GetValues<Key>().Length);
    private readonly Fingers fingers = new();
    private readonly List<Keystroke> keystrokes = [];
    private readonly List<Vector2> pointerWay = [];
    private long? pointingFinger;

    internal InputState()
    {
    }

    /// <summary>Where hosts and tests put what the player does.</summary>
    public InputQueue Queue { get; } = new();

    public Vector2 PointerPosition { get; private set; }

    public Vector2 PointerMovement { get; private set; }

    /// <summary>All places that it has passed since the last frame, for those who follow its way exactly.</summary>
    public IReadOnlyList<Vector2> PointerWay => pointerWay;

    /// <summary>False before the mouse is first seen, while it is outside the window, and after a finger was lifted.</summary>
    public bool HasPointer { get; private set; }

    /// <summary>The left button of a mouse, or the first finger.</summary>
    public ButtonState Primary => buttons[(int)PointerButton.Primary];

    /// <summary>It goes up because the system took the finger over, for a gesture of its own: that is no click.</summary>
    public bool PrimaryWasCancelled => pointingFinger is { } finger && fingers.WasCancelled(finger);

    public ButtonState Secondary => buttons[(int)PointerButton.Secondary];

    /// <summary>Notches since the last frame; away from the player is positive y.</summary>
    public Vector2 Wheel { get; private set; }

    /// <summary>All fingers; the mouse counts as one while its primary button is held.</summary>
    public IReadOnlyList<Touch> Touches => fingers.Touches;

    /// <summary>What was written in this frame, key by key.</summary>
    public IReadOnlyList<Keystroke> Keystrokes => keystrokes;

    /// <summary>A text field is being edited: a host with a keyboard on the screen shows it.</summary>
    public bool WantsText { get; internal set; }

    public bool ShiftIsHeld => IsHeld(Key.LeftShift) || IsHeld(Key.RightShift);

    public bool CtrlIsHeld => IsHeld(Key.LeftControl) || IsHeld(Key.RightControl);

    public ButtonState this[PointerButton button] => buttons[(int)button];

    public ButtonState this[Key key] => keys[(int)key];

    public bool IsHeld(Key key) => this[key].IsHeld;

    public bool WentDown(Key key) => this[key].WentDown;

    public bool WentUp(Key key) => this[key].WentUp;

    /// <summary>
    /// Takes in what happened since the last frame, up to the first event that would hide an earlier one: a second
    /// change of the same button, a movement after a press, or a key let go that another was pressed with. The rest comes in the
    /// next frame.
    /// </summary>
    internal void Read()
    {
        var before = PointerPosition;
        var hadPointer = HasPointer;
        buttons.BeginFrame();
        keys.BeginFrame();
        fingers.BeginFrame();
        keystrokes.Clear();
        pointerWay.Clear();
        Wheel = Vector2.Zero;
        if (pointingFinger != null && !Primary.IsHeld && !Primary.Changed)
        {
            pointingFinger = null;
            HasPointer = false;
        }

        while (Queue.TryPeek(out var next) && TryTake(next))
        {
            Queue.Drop();
        }

        PointerMovement = hadPointer ? PointerPosition - before : Vector2.Zero;
    }

    private bool TryTake(RawEvent next)
    {
        switch (next.Kind)
        {
            case RawEventKind.PointerMoved:
                return pointingFinger != null || TryMovePointer(Mouse, next.Position);
            case RawEventKind.PointerLeft:
                HasPointer = pointingFinger != null;
                return true;
            case RawEventKind.ButtonPressed:
                return pointingFinger != null || TryPress((int)next.Number);
            case RawEventKind.ButtonReleased:
                return pointingFinger != null || TryRelease((int)next.Number);
            case RawEventKind.WheelTurned:
                Wheel += next.Position;
                return true;
            case RawEventKind.FingerDown:
                return TryPutDown(next.Number, next.Position);
            case RawEventKind.FingerMoved:
                return next.Number == pointingFinger
                    ? TryMovePointer(next.Number, next.Position)
                    : fingers.TryMove(next.Number, next.Position);
            case RawEventKind.FingerUp:
                return TryLift(next.Number, TouchPhase.Ended);
            case RawEventKind.FingerCancelled:
                return TryLift(next.Number, TouchPhase.Cancelled);
            case RawEventKind.KeyPressed:
                return TryPressKey((Key)next.Number);
            case RawEventKind.KeyReleased:
                return !keys.AnyWentDown && keys.TryChange((int)next.Number, held: false);
            case RawEventKind.TextTyped:
                keystrokes.Add(new(Key.None, next.Text));
                return true;
            case RawEventKind.FocusLost:
                return TryLetGo();
            default:
                return true;
        }
    }

    private bool TryMovePointer(long source, Vector2 position)
    {
        if (position != PointerPosition && (buttons.AnyChanged || !fingers.TryMove(source, position)))
        {
            return false;
        }

        PointerPosition = position;
        pointerWay.Add(position);
        HasPointer = true;
        return true;
    }

    private bool TryPress(int button)
    {
        if (!buttons.TryChange(button, held: true))
        {
            return false;
        }

        if (button == (int)PointerButton.Primary)
        {
            fingers.TryBegin(Mouse, PointerPosition);
        }

        return true;
    }

    private bool TryRelease(int button)
    {
        if (!buttons.TryChange(button, held: false))
        {
            return false;
        }

        if (button == (int)PointerButton.Primary)
        {
            fingers.TryEnd(Mouse, TouchPhase.Ended);
        }

        return true;
    }

    /// <summary>The first finger leads the pointer, unless the mouse is just being used.</summary>
    private bool TryPutDown(long finger, Vector2 position)
    {
        if (Primary.IsHeld)
        {
            return fingers.TryBegin(finger, position);
        }

        if (buttons.AnyChanged)
        {
            return false;
        }

        pointingFinger = finger;
        PointerPosition = position;
        HasPointer = true;
        fingers.TryBegin(finger, position);
        return buttons.TryChange((int)PointerButton.Primary, held: true);
    }

    private bool TryLift(long finger, TouchPhase ending) =>
        fingers.TryEnd(finger, ending)
        && (finger != pointingFinger || buttons.TryChange((int)PointerButton.Primary, held: false));

    private bool TryPressKey(Key key)
    {
        if (!keys.TryChange((int)key, held: true))
        {
            return false;
        }

        keystrokes.Add(new(key, ""));
        return true;
    }

    private bool TryLetGo()
    {
        if (buttons.AnyWentDown || keys.AnyWentDown || fingers.AnyBegan)
        {
            return false;
        }

        buttons.ReleaseAll();
        keys.ReleaseAll();
        fingers.CancelAll();
        return true;
    }
}
