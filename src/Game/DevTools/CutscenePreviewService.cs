/*
 * Takes a cutscene from the tools through the clinic scene and back. PlayTask notes the preview
 * and loads the game, OnAfterSceneChanged then waits for the end of the command list, and
 * LoadSceneAgain reopens the editor. The field normalStart carries this state across the scene
 * changes.
 */
namespace Pelorin.PelorinEditor;

/// <summary>Plays a cutscene for its author, in the clinic, and leads back to the panel.</summary>
public sealed class CutscenePreviewService : Component, IService
{
    private bool normalStart = true;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static PelorinSceneService Scenes => ServiceManager.GetService<PelorinSceneService>();

    public void PlayTask(Task task)
    {
        normalStart = false;
        // Set before the scene loads; only StartGameNormaly takes it back, not the return to the
        // editor.
        Account.DontSave = true;
        task.Node.Parent = Node;
        Account.TaskForTestingPurpose = task;
        Scenes.LoadNormaly();
    }

    /// <summary>From a tool into the player's own game.</summary>
    public void StartGameNormaly()
    {
        normalStart = true;
        Account.TaskForTestingPurpose = null;
        Account.DontSave = false;
        Scenes.LoadNormaly();
    }

    public void OnAfterSceneChanged()
    {
        if (!normalStart && PelorinSceneService.IsInClinic)
        {
            var cutscenes = ServiceManager.GetService<CmdListService>();
            // Removing the handler first keeps it subscribed once, however often the clinic is
            // entered.
            cutscenes.CMDListEnded -= LoadSceneAgain;
            cutscenes.CMDListEnded += LoadSceneAgain;
        }
    }

    private void LoadSceneAgain(int cutscene)
    {
        normalStart = true;
        Account.TaskForTestingPurpose = null;
        Scenes.OpenTool(SceneNames.Editor);
    }
}
