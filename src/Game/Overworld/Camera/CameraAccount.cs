/*
 * Keeps the overworld zoom, a camera half-height, under one key of the player's account.
 */
namespace Pelorin;

public static class CameraAccount
{
    extension(PlayerAccountService account)
    {
        public float GetCameraZoom() => account.GenericGet("CameraZoom", OverworldCameraService.StartOrthoSize);

        // Runs at every step of a pinch or wheel turn, with save: false.
        public void SetCameraZoom(float zoom) => account.GenericSet("CameraZoom", zoom, save: false);
    }
}
