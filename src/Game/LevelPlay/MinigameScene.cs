namespace Pelorin;

/// <summary>A level of the bubble game.</summary>
internal static class MinigameScene
{
    public static void Build(Scene scene) =>
        PlainScene.Build(scene, "level/backgrounds/evening", "Win", LeaveLevel);

    private static void LeaveLevel() => ServiceManager.GetService<PelorinSceneService>().ChangeScene(SceneNames.Environment);
}
