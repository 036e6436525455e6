/*
 * Sorts each frame by the number of touches: one goes to FollowFinger, two go to FollowTwoFingers,
 * and more are ignored. After a gesture with two fingers, one that stays down is ignored until a
 * frame without touches, so the end of a pinch can't turn into a drag or a click. The same empty
 * frame resets the state.
 */
namespace Vostrel.Modules.Input;

/// <summary>One finger presses and drags, two of them zoom and turn.</summary>
public sealed class MobileInput : Input
{
    private const float ZoomPerUnit = 0.1f;

    private TouchState state;
    private Vector2 lastPosition;
    private float? distanceTravelled;
    private bool isTwoFingerGesture;
    private float fingerDistance;
    private float fingerAngle;

    public override void Update()
    {
        var touches = Runtime.Current.Input.Touches;
        switch (touches.Count)
        {
            case 0:
                isTwoFingerGesture = false;
                state = TouchState.None;
                break;
            case 1 when !isTwoFingerGesture:
                FollowFinger(touches[0]);
                break;
            case 2:
                FollowTwoFingers(touches[0], touches[1]);
                break;
        }
    }

    private void FollowFinger(Touch touch)
    {
        // Adds up the path and not the distance from the start: 12 units out and 12 back make 24,
        // which is above MoveDistance. The first frame of a contact has no earlier position to
        // measure from and counts 0.
        distanceTravelled = distanceTravelled is { } before ? before + Vector2.Distance(lastPosition, touch.Position) : 0;
        lastPosition = touch.Position;
        Listener?.OnActiveInput(lastPosition);
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                Listener?.OnPress(lastPosition);
                break;
            case TouchPhase.Moved when distanceTravelled > MoveDistance:
                state = TouchState.Move;
                Listener?.OnMove(lastPosition);
                break;
            case TouchPhase.Stationary:
                Listener?.OnPositionHold(lastPosition);
                break;
            case TouchPhase.Ended:
                // Null makes the next contact start at 0 instead of adding the way from here to
                // there.
                distanceTravelled = null;
                Listener?.OnRelease(lastPosition);
                // A contact that became a move is no click. However long it was held doesn't
                // matter, and OnRelease comes first, both unlike the mouse.
                if (state == TouchState.None)
                {
                    Listener?.OnClick(lastPosition);
                }

                break;
        }
    }

    private void FollowTwoFingers(Touch first, Touch second)
    {
        isTwoFingerGesture = true;
        lastPosition = second.Position;
        Listener?.OnActiveInput(lastPosition);
        var distance = Vector2.Distance(first.Position, second.Position);
        var angle = AngleOf(first.Position - second.Position);
        // A new finger sets the base to compare with, so nothing jumps in its first frame.
        if (first.Phase == TouchPhase.Began || second.Phase == TouchPhase.Began)
        {
            (fingerDistance, fingerAngle) = (distance, angle);
        }
        else if (first.Phase == TouchPhase.Ended && second.Phase == TouchPhase.Ended)
        {
            Listener?.OnRelease(first.Position);
        }
        else if (first.Phase == TouchPhase.Moved || second.Phase == TouchPhase.Moved)
        {
            state = TouchState.Zoom;
            // Fingers that go from 200 to 250 units apart zoom by 5.
            Listener?.OnZoom((distance - fingerDistance) * ZoomPerUnit);
            // Keeps the turn between -180 and 180 degrees: from 179 to -179 the difference is
            // -358, which becomes 2.
            Listener?.OnRotate(MathF.IEEERemainder(angle - fingerAngle, 360));
            (fingerDistance, fingerAngle) = (distance, angle);
        }
    }

    private static float AngleOf(Vector2 line) => MathF.Atan2(line.Y, line.X) * (180 / MathF.PI);
}
