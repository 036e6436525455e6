/*
 * Starts a camera shake with the given strength and time, then yields each frame until the camera
 * service no longer reports it running.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class ShakeCameraCmd : BaseCmd<ShakeCameraCmdData>
{
    protected override IEnumerator Play()
    {
        var camera = ServiceManager.GetService<OverworldCameraService>();
        camera.CameraShake(Data.ShakeStrength, Data.ShakeTime);
        while (camera.ShakeCmdIsRunning)
        {
            yield return null;
        }
    }
}
