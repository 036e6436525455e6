/*
 * Compares the mouse with the frame before and tells the listener what came of it. The state gives
 * a gesture to one button: during a drag the right one is ignored, during a zoom the left one. For
 * the left button, start is where the press began; for the right one it is the pointer's place in
 * the last frame. Release clears both fields.
 */
namespace Vostrel.Modules.Input;

/// <summary>The mouse: the left button presses and drags, the right one and the wheel zoom.</summary>
public sealed class StandaloneInput : Input
{
    private const float LongestClickSeconds = 0.5f;
    private const float ZoomPerUnit = 0.4f;
    private const float DegreesPerUnit = -0.2f;
    private const float ZoomPerNotch = 100;

    private TouchState state;
    private Vector2? start;
    private Vector2 lastPosition;
    private double pressedAt;

    private static InputState Mouse => Runtime.Current.Input;

    private static Vector2 Pointer => Mouse.PointerPosition;

    /// <summary>
    /// Measured straight from the press, so 12 units out and 12 back count as 0.
    /// </summary>
    private bool IsFarFromStart => start is { } place && Vector2.Distance(Pointer, place) > MoveDistance;

    public override void Update()
    {
        if (Mouse.Primary.IsHeld)
        {
            Listener?.OnActiveInput(Pointer);
        }

        if (state != TouchState.Zoom && IsInUse(Mouse.Primary))
        {
            if (Drags())
            {
                state = TouchState.Move;
                Listener?.OnMove(Pointer);
                // Leaves out the wheel, and keeps lastPosition at its value from before the drag,
                // which Drags compares with.
                return;
            }

            FollowPrimary();
        }
        else if (state != TouchState.Move && IsInUse(Mouse.Secondary))
        {
            FollowSecondary();
        }

        FollowWheel();
        lastPosition = Pointer;
    }

    /// <summary>
    /// Includes the frame of the release, so that the handlers get to end the gesture.
    /// </summary>
    private static bool IsInUse(ButtonState button) => button.IsHeld || button.WentUp;

    /// <summary>A drag goes on while the pointer is anywhere but where it was before the drag began.</summary>
    private bool Drags() =>
        Mouse.Primary is { WentDown: false, WentUp: false }
        && Pointer != lastPosition
        && (state == TouchState.Move || IsFarFromStart);

    private void FollowPrimary()
    {
        var now = Runtime.Current.Clock.RealNow;
        if (Mouse.Primary.WentDown)
        {
            start = Pointer;
            pressedAt = now;
            Listener?.OnPress(Pointer);
        }
        else if (Mouse.Primary.WentUp)
        {
            // A release after 0.5 seconds is still a click, after 0.6 it is a release alone. Small
            // moves that never became a drag don't matter.
            if (state == TouchState.None && now - pressedAt <= LongestClickSeconds)
            {
                Listener?.OnClick(Pointer);
            }

            Release();
        }

        if (Mouse.Primary.IsHeld && Pointer == lastPosition)
        {
            Listener?.OnPositionHold(Pointer);
        }
    }

    private void FollowSecondary()
    {
        if (Mouse.Secondary.WentDown)
        {
            state = TouchState.Zoom;
            start = Pointer;
        }
        else if (Mouse.Secondary.WentUp)
        {
            Release();
        }
        else if (start is { } last)
        {
            // Moves along, so that each frame reports its own step: from Y 100 to 90 zooms by 4,
            // from X 100 to 110 turns by 2 degrees.
            start = Pointer;
            Listener?.OnZoom((last.Y - Pointer.Y) * ZoomPerUnit);
            Listener?.OnRotate((last.X - Pointer.X) * DegreesPerUnit);
        }
    }

    private void FollowWheel()
    {
        if (Mouse.Wheel.Y != 0)
        {
            Listener?.OnZoom(Mouse.Wheel.Y * ZoomPerNotch);
            // The wheel has no button whose release could end the zoom, so each turn of it ends at
            // once.
            Listener?.OnRelease(Pointer);
        }
    }

    private void Release()
    {
        state = TouchState.None;
        start = null;
        Listener?.OnRelease(Pointer);
    }
}
