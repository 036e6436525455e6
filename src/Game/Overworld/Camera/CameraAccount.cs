namespace Pelorin;

public static class CameraAccount
{
    private const float CameraZoomAtStart = 15;

    extension(PlayerAccountService account)
    {
        public float GetCameraZoom() => account.GenericGet("CameraZoom", CameraZoomAtStart);

        public void SetCameraZoom(float zoom) => account.GenericSet("CameraZoom", zoom, save: false);
    }
}
