namespace Pelorin;

/// <summary>A level of the bubble game. Services that are not placed here make what they need themselves.</summary>
internal static class MinigameScene
{
    public static void Build(Scene scene)
    {
        scene.Add(CameraScaler.Build());
        scene.Add(LevelBackgroundService.Build());
        scene.Add(InterfaceService.Build());
        scene.Add(LastChanceService.Build());
        scene.Add(EndScreenService.Build());
        if (OpenLevelEditorButton.Build() is { } wayBack)
        {
            scene.Add(wayBack);
        }
    }
}
