using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class SetCameraZoomCmd : BaseCmd<SetCameraZoomCmdData>
{
    /// <summary>Closer, the player would see nothing but dots.</summary>
    private const float ClosestZoom = 2;

    protected override IEnumerator Play()
    {
        var camera = ServiceManager.GetService<OverworldCameraService>();

        // A narrow window shows more above and below, instead of cutting those in two who stand at the sides.
        var zoom = Data.ZoomValue * Runtime.Current.Screen.Size.Y / Screen.SmallestSize.Y;
        camera.SetCameraZoom(Math.Clamp(zoom, ClosestZoom, OverworldCameraService.MaxOrthoSize), Data.ZoomSpeed);
        while (camera.ZoomCmdIsRunning)
        {
            yield return null;
        }
    }
}
