/*
 * Sets up the game on a runtime that the host has made. Start prepares the platform's assets and
 * server, adds the templates and animated things, defines the scenes and then loads the first one.
 * A new scene needs its own number and a line here before anything loads it by name.
 */
namespace Pelorin;

/// <summary>Where the game begins: a host makes a runtime and hands it over.</summary>
public static class PelorinGame
{
    public static readonly ProgramInfo Program = new("Pelorin", "com.vostrel.pelorin", "1.4.0");

    public static void Start(Runtime runtime)
    {
        AssetKeys.Explain(runtime.Platform.Assets);
        OwnServer.PutInPlace(runtime.Platform);
        runtime.Platform.Assets.Add(CollectTemplates());
        runtime.Platform.Assets.Add(new AnimatedThings());
        runtime.Fonts.Icons = new TextIcons();
        runtime.Scenes.Define(0, SceneNames.Loading, LoadingScene.Build);
        runtime.Scenes.Define(1, SceneNames.Minigame, MinigameScene.Build);
        runtime.Scenes.Define(2, SceneNames.Environment, EnvironmentScene.Build);
        runtime.Scenes.Define(3, SceneNames.Editor, EditorScene.Build);
        runtime.Scenes.Define(4, SceneNames.LevelEditor, LevelEditorScene.Build);
        // Comes last, because the name must be defined and the loading scene may draw on the
        // templates and icons set above.
        runtime.Scenes.Load(SceneNames.Loading);
    }

    private static TemplateCatalogue CollectTemplates()
    {
        var templates = new TemplateCatalogue();
        PopupCatalogue.AddTo(templates);
        CharacterTemplate.AddTo(templates);
        templates.Add(EnvironmentService.TemplateKey, RoomTemplate.Build);
        CutsceneEffects.AddTo(templates);
        AnimatedThings.AddTo(templates);
        return templates;
    }
}
