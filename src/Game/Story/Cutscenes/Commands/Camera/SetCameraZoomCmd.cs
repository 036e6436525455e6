using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class SetCameraZoomCmd : BaseCmd<SetCameraZoomCmdData>
{
    /// <summary>Closer, the player would see nothing but dots.</summary>
    private const float ClosestZoom = 2;

    protected override IEnumerator Play()
    {
        var camera = ServiceManager.GetService<OverworldCameraService>();
        camera.SetCameraZoom(Math.Clamp(Data.ZoomValue, ClosestZoom, OverworldCameraService.MaxOrthoSize), Data.ZoomSpeed);
        while (camera.ZoomCmdIsRunning)
        {
            yield return null;
        }
    }
}
