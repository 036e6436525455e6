namespace Pelorin.PelorinEditor;

/// <summary>Leads from a level that is tried out back to the tool, whatever the player may do in there, and out of lessons, too.</summary>
public sealed class OpenLevelEditorButton : Component
{
    /// <returns>None where players play.</returns>
    public static Node? Build()
    {
        if (CustomLevel.Current.Tool is not { } tool)
        {
            return null;
        }

        var canvas = new UiNode("tool");
        canvas.Add(new ScreenCanvas { Layer = Layer.TutorialLayer, Order = int.MaxValue });
        var text = tool == SceneNames.LevelEditor ? "Back to the editor" : "Back to the panel";
        var button = canvas.Add(new OpenLevelEditorButton());
        EditorLook.Button(canvas, text, 12, 238, 320, ButtonColor.Night, button.LoadLevelEditorScene);
        return canvas;
    }

    public void LoadLevelEditorScene() => ServiceManager.GetService<PelorinSceneService>().LeaveLevel();
}
