/*
 * Puts the camera on a configured point in a single call with nothing to wait for, or reports the
 * id if no point is found.
 */
namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class SetCameraCmd : BaseCmd<SetCameraCmdData>
{
    protected override void Act()
    {
        if (ServiceManager.GetService<EnvironmentService>().FindCameraPoint(Data.CameraId) is { } point)
        {
            ServiceManager.GetService<OverworldCameraService>().SetCameraPoint(point);
        }
        else
        {
            Report($"there is no camera point {Data.CameraId}.");
        }
    }
}
