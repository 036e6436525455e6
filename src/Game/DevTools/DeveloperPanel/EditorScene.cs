namespace Pelorin.PelorinEditor;

/// <summary>Any level and any cutscene can be played from here.</summary>
internal static class EditorScene
{
    public static void Build(Scene scene)
    {
        var camera = new Node("camera");
        camera.Add<Camera>();
        scene.Add(camera);
        scene.Add(LevelBackground.Build());
        var canvas = new UiNode("developer panel");
        canvas.Add(new ScreenCanvas { Order = 1000 });
        canvas.Add<EditorScenePanel>();
        scene.Add(canvas);
    }
}
