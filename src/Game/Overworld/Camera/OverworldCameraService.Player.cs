namespace Pelorin.Overworld;

/// <summary>Dragging and zooming. What the player has touched stays under the finger.</summary>
public sealed partial class OverworldCameraService
{
    /// <summary>World units squared, from which on a touch is no tap any more.</summary>
    private const float SmallestMove = 0.1f;

    private const float ZoomOfNotch = 1;

    /// <summary>The share of what the wheel still owes that comes in a second.</summary>
    private const float WheelSpeed = 14;

    private Rectangle? box;
    private Vector2 touchStart;
    private Vector2 direction;
    private Vector2 moveStartPosition;
    private bool cameraMoveStarted;
    private bool isInteractingWithUi;
    private bool mouseIsDown;
    private int lastTouchCount;
    private float owedByWheel;

    /// <summary>How far the view glides on when it is let go.</summary>
    public float SmoothOutDuration { get; set; } = 0.75f;

    /// <summary>In steps of the last frame.</summary>
    public float SmoothOutFactor { get; set; } = 6;

    /// <summary>For each unit of the screen that the fingers come closer.</summary>
    public float ZoomSensitivity { get; init; } = 0.02f;

    private static InputState Input => Runtime.Input;

    private Vector2 PointedPlace => Camera.ToWorld(Input.PointerPosition);

    /// <summary>Another room allows the camera to go elsewhere.</summary>
    /// <param name="cameraBox">Seen from where the camera starts.</param>
    public void SetBoxCollider(Rectangle cameraBox)
    {
        box = cameraBox with { Min = cameraBox.Min + CameraStartPosition };
        ResetCamera();
    }

    public void ResetCamera()
    {
        KillAllTweens();
        Position = CameraStartPosition;
        Camera.HalfHeight = Account.GetCameraZoom();
        isCameraReset = true;
    }

    /// <summary>A touch that began on a button belongs to it until it ends.</summary>
    public bool IsInteractingWithUi()
    {
        if (Input.Primary.WentDown && IsOverInterface())
        {
            isInteractingWithUi = true;
        }

        if (Input.Primary.WentUp && isInteractingWithUi)
        {
            isInteractingWithUi = false;
            direction = Vector2.Zero;
            if (KeepInside(Position) != Position)
            {
                // Some cutscenes end where the player can't look.
                GlideOn();
            }
        }

        return isInteractingWithUi;
    }

    /// <summary>Two fingers, or the wheel.</summary>
    public void UpdateCameraZoom()
    {
        if (Input.Touches is [var one, var other])
        {
            var before = Vector2.Distance(one.Position - one.Movement, other.Position - other.Movement);
            UpdateCameraZoom(before - Vector2.Distance(one.Position, other.Position));
        }
        else
        {
            FollowWheel();
        }
    }

    /// <param name="deltaMagnitudeDiff">How much closer the fingers have come.</param>
    public void UpdateCameraZoom(float deltaMagnitudeDiff)
    {
        var size = Math.Clamp(Camera.HalfHeight + ZoomSensitivity * deltaMagnitudeDiff, MinOrthoSize, MaxOrthoSize);
        Account.SetCameraZoom(size);
        Camera.HalfHeight = size;
    }

    public void UpdateCameraMovement()
    {
        if (mouseIsDown && Input.Touches.Count != lastTouchCount)
        {
            lastTouchCount = Input.Touches.Count;
            touchStart = PointedPlace;
        }

        if (Input.Primary.WentDown || (Input.Primary.IsHeld && !mouseIsDown))
        {
            BeginDrag();
        }

        if (Input.Primary.IsHeld && mouseIsDown)
        {
            Drag();
        }

        if (Input.Primary.WentUp && mouseIsDown)
        {
            if (direction == Vector2.Zero)
            {
                // A quick one may come between two slow pictures. Nobody knows how fast it was, so it doesn't glide.
                Drag();
                direction = Vector2.Zero;
            }

            GlideOn();
        }
    }

    /// <summary>Softly, and towards the pointer.</summary>
    private void FollowWheel()
    {
        if (Input.Wheel.Y != 0 && !IsOverInterface())
        {
            glide.Kill();
            owedByWheel -= Input.Wheel.Y * ZoomOfNotch;
        }

        if (owedByWheel != 0)
        {
            var place = PointedPlace;
            var step = MathF.Abs(owedByWheel) < 0.01f ? owedByWheel : owedByWheel * Math.Min(1, WheelSpeed * Clock.RealDelta);
            owedByWheel -= step;
            UpdateCameraZoom(step / ZoomSensitivity);
            Position = KeepInside(Position + place - PointedPlace);
        }
    }

    /// <summary>A view that glides stops where it is.</summary>
    private void BeginDrag()
    {
        glide.Kill();
        touchStart = PointedPlace;
        lastTouchCount = Input.Touches.Count;
        mouseIsDown = true;
        moveStartPosition = Position;
        cameraMoveStarted = false;
    }

    private void Drag()
    {
        var target = KeepInside(Position + touchStart - PointedPlace);
        direction = target - Position;
        Position = target;
        if (!cameraMoveStarted && Vector2.DistanceSquared(Position, moveStartPosition) > SmallestMove)
        {
            cameraMoveStarted = true;
            EventCameraMoveStarted?.Invoke();
        }
    }

    private void GlideOn()
    {
        mouseIsDown = false;
        glide = Camera.Node.MoveTo(KeepInside(Position + direction * SmoothOutFactor), SmoothOutDuration).SetEase(Ease.OutSine);
    }

    private Vector2 KeepInside(Vector2 position) =>
        box is { } limits ? Vector2.Clamp(position, limits.Min, limits.Max) : position;

    private static bool IsOverInterface() => Runtime.Picker.FindTop(Input.PointerPosition) is { IsInterface: true };
}
