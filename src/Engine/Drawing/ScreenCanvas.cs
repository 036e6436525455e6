namespace Vostrel.Engine.Drawing;

/// <summary>For popups, dialogues and overlays: measures the same whatever the camera does; see <see cref="Screen"/>.</summary>
public sealed class ScreenCanvas : Canvas
{
    private protected override void Place(View view) => Place(view, view.Scale);
}
