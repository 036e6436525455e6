/*
 * Sends the camera to a configured point over the given time, then yields each frame until the
 * camera service says the move is over; an unknown point is reported and ends the command.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class MoveCameraCmd : BaseCmd<MoveCameraCmdData>
{
    protected override IEnumerator Play()
    {
        if (ServiceManager.GetService<EnvironmentService>().FindCameraPoint(Data.CameraId) is not { } point)
        {
            Report($"there is no camera point {Data.CameraId}.");
            yield break;
        }

        var camera = ServiceManager.GetService<OverworldCameraService>();
        camera.MoveCamera(point, Data.MoveTime);
        while (camera.MoveCameraCmdIsRunning)
        {
            yield return null;
        }
    }
}
