namespace Pelorin.Overworld;

/// <summary>Everything that moves the camera by itself. Cutscenes ask here whether it has come to an end.</summary>
public sealed partial class OverworldCameraService
{
    private Tween glide;
    private Tween move;
    private Tween zoom;
    private Tween shake;

    public bool MoveCameraCmdIsRunning => move.IsActive;

    public bool ZoomCmdIsRunning => zoom.IsActive;

    public bool ShakeCmdIsRunning => shake.IsActive;

    public void SetCameraPoint(CameraPoint point) => Position = point.Position + CameraStartPosition;

    public void MoveCamera(CameraPoint point, float time) =>
        move = Camera.Node.MoveTo(point.Position + CameraStartPosition, time).SetEase(Ease.OutSine);

    /// <summary>Only until the end of the cutscene.</summary>
    public void SetCameraZoom(float zoomValue, float zoomSpeed)
    {
        zoom.Kill();
        zoom = Camera.ZoomTo(zoomValue, zoomSpeed).SetEase(Ease.OutSine);
    }

    public void CameraShake(float strength, float time) => shake = Camera.Node.ShakePosition(strength, time);

    /// <summary>Brings a thing into view, wherever it is. Of one that is larger than the view it is the part that can be seen already.</summary>
    /// <param name="thing">The part of the world that it covers.</param>
    /// <param name="height">Where on the screen it should be seen, from 0 at the bottom to 1.</param>
    public void LookAt(Rectangle thing, float height = 0.5f)
    {
        KillAllTweens();
        var view = Camera.VisibleArea;
        var fits = thing.Width <= view.Width && thing.Height <= view.Height;
        var place = (fits ? thing : thing.GetOverlap(view) ?? thing).Center;
        var target = place - new Vector2(0, (height - 0.5f) * 2 * Camera.HalfHeight);
        move = Camera.Node.MoveTo(target, 0.5f).SetEase(Ease.InOutSine);
    }

    /// <summary>Back to where the player may look.</summary>
    public void ComeBack() => move = Camera.Node.MoveTo(KeepInside(Position), 0.5f).SetEase(Ease.InOutSine);

    /// <summary>Whatever moves jumps to its end.</summary>
    public void KillAllTweens()
    {
        shake.Complete();
        zoom.Complete();
        move.Complete();
        glide.Complete();
        owedByWheel = 0;
    }
}
