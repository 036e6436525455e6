namespace Pelorin;

/// <summary>The clinic and its rooms.</summary>
internal static class EnvironmentScene
{
    public static void Build(Scene scene) =>
        PlainScene.Build(scene, "level/backgrounds/meadow", "Play", StartLevel);

    private static void StartLevel() => ServiceManager.GetService<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
}
