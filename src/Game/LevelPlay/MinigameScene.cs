using Pelorin.BubbleMinigame;
using Vostrel.Engine.Drawing;

namespace Pelorin;

/// <summary>A level of the bubble game. Services that are not placed here make what they need themselves.</summary>
internal static class MinigameScene
{
    /// <summary>The board's middle lies between the header and the boosters.</summary>
    private const float CameraHeight = -1.09f;

    private const float UnitsPerWorldUnit = 98;

    public static void Build(Scene scene)
    {
        var camera = new Node("Camera") { LocalPosition = new(0, CameraHeight) };
        camera.Add(new Camera { HalfHeight = Screen.SmallestSize.Y / 2 / UnitsPerWorldUnit });
        scene.Add(camera);
        scene.Add(LevelBackgroundService.Build());
    }
}
