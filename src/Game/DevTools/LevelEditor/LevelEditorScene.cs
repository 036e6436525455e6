/*
 * Fills the scene with a camera, the background and the editor's canvas, whose order of 1000 keeps
 * it above the background at int.MinValue.
 */
namespace Pelorin.LevelEditor;

/// <summary>Levels are drawn and tried out here.</summary>
internal static class LevelEditorScene
{
    public static void Build(Scene scene)
    {
        var camera = new Node("camera");
        camera.Add<Camera>();
        scene.Add(camera);
        scene.Add(LevelBackground.Build());
        var canvas = new UiNode("editor");
        canvas.Add(new ScreenCanvas { Order = 1000 });
        EditorLayout.Build(canvas);
        scene.Add(canvas);
    }
}
