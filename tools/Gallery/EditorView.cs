/*
 * Starts a game and waits until the scene of the level editor has loaded, then hands it one level
 * of the given folder, so that the caller only has to take the picture.
 */
using Pelorin.Faults;
using Pelorin.LevelEditor;
using Pelorin.Players;
using Vostrel.Engine.Hosts;
using Vostrel.Services;

namespace Pelorin.Gallery;

/// <summary>The level editor as somebody finds it who opens a level.</summary>
internal static class EditorView
{
    public static void Open(HeadlessHost host, string folder, int level, int width, int height)
    {
        host.Runtime.Screen.Resize(width, height);
        GivenConsent.On(host.Runtime.Platform);
        PelorinGame.Start(host.Runtime);
        ToolRequest.Current.EditLevels(Path.GetFullPath(ToolArgument.Folder(folder)));
        host.StepUntil(() => host.Runtime.Scenes.Active is { Name: SceneNames.LevelEditor, IsLoaded: true });
        host.StepSeconds(3);
        // The level is looked up among those the editor holds, so a number that the folder lacks
        // is refused only here, after the editor has opened.
        ServiceManager.GetService<LevelConfigDataService>().LevelGetsLoaded(EditedLevels.Current.All.FirstOrDefault(other => other.Id == level)
            ?? ToolArgument.Refuse<EditedLevel>($"{folder} has no level {level}."));
        host.StepSeconds(1);
    }
}
