namespace Pelorin.Camp.CameraControl;

/// <summary>Lets a camera show a part of the world of a certain size in windows of any shape.</summary>
[ComponentOrder(-10)]
public sealed class CameraSizeSetter : Component, IUpdating
{
    public Camera Camera => Node.Get<Camera>()!;

    public FitMode Fitting { get; set; }

    public float TargetWidth { get; set; }

    public float TargetHeight { get; set; }

    public float CameraScale { get; set; } = 1;

    private static float AspectRatio => Runtime.Screen.SafeArea.Width / Runtime.Screen.SafeArea.Height;

    public void Update()
    {
        var (width, height) = (TargetWidth * CameraScale, TargetHeight * CameraScale);
        var isTall = width <= height * AspectRatio;
        switch (Fitting)
        {
            case FitMode.None:
                break;
            case FitMode.Width:
            case FitMode.FitInSmaller when isTall:
            case FitMode.ExpandToLarger when !isTall:
                UpdateCameraSize(width, Axis.Horizontal);
                break;
            case FitMode.Height or FitMode.FitInSmaller or FitMode.ExpandToLarger:
                UpdateCameraSize(height, Axis.Vertical);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(Fitting), Fitting, "No such way to fit.");
        }
    }

    /// <param name="size">In units of the world.</param>
    /// <param name="axis">Along which it fills the window.</param>
    public void UpdateCameraSize(float size, Axis axis) => Camera.HalfHeight = axis == Axis.Horizontal ? size / AspectRatio / 2 : size / 2;
}
