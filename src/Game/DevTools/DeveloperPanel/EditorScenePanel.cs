/*
 * Previews levels and cutscenes, jumps the player to a level and deletes the savegame. Both
 * previews call PrepareForTool on the account first, then hand over to CustomLevel and a scene
 * change, or to the preview service. The jump instead runs FastForward inside ChangeForGood, which
 * writes its messages into the log.
 */
namespace Pelorin.PelorinEditor;

/// <summary>Plays any level or cutscene, and moves the player forward. Only the latter, and deleting, change the savegame.</summary>
public sealed partial class EditorScenePanel : Component
{
    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static ConfigWrapper Config => ServiceManager.GetService<ConfigWrapper>();

    private static PelorinSceneService Scenes => ServiceManager.GetService<PelorinSceneService>();

    private static CutscenePreviewService Preview => ServiceManager.GetService<CutscenePreviewService>();

    /// <summary>
    /// Null both for text that isn't a whole number and for a number that no level has, so
    /// PlayLevel does nothing in either case.
    /// </summary>
    private LevelTemplate? TypedLevel =>
        int.TryParse(levelPreviewInputField.Text, out var id) ? Config.GetAllLevelConfigs().FirstOrDefault(level => level.Id == id) : null;

    public void PlayLevel()
    {
        if (TypedLevel is not { } level)
        {
            return;
        }

        Account.PrepareForTool();
        CustomLevel.Current.TryOut(
            new(level, Config.GetObjectiveTemplateBasedOnLevelId(level.Id)), ServiceManager.GetService<LevelConfigDataService>().GetLevelData());
        Scenes.ChangeScene(SceneNames.Minigame);
    }

    public void PlayTask(int cutscene)
    {
        if (ServiceManager.GetService<TaskService>().CreateTaskFromId(cutscene) is { } task)
        {
            Account.PrepareForTool();
            Preview.PlayTask(task);
        }
    }

    public void OnSetToLevelButtonClicked()
    {
        if (int.TryParse(levelUpInputField.Text, out var level))
        {
            // Each message is appended as a line of its own, so the log of an earlier jump stays
            // above that of the next.
            Account.ChangeForGood(() => new FastForward(message => levelUpInfoText.Text += $"{message}\n").HandleLevelUp(level));
            levelUpLog.Node.Active = true;
            levelUpLog.NormalizedPosition = Vector2.Zero;
        }
    }

    /// <summary>The game ends, and begins the next time as on the first day.</summary>
    public void DeleteSavegame()
    {
        Account.DontSave = false;
        ServiceManager.GetService<SaveLoadService>().DeleteLocalSavegameAccount();
        Account.Wipe();
        Account.CloseGame();
    }

    protected override void Started() => Build();

    private void TrySetLevelName(string text)
    {
        if (int.TryParse(text, out var id))
        {
            // The level is looked up from the input field and not from the parameter, so both must
            // hold the same text here. Text that isn't a number leaves the label as it was.
            var level = TypedLevel;
            levelPreviewText.Text = level != null ? $"Level: {level.Name}" : $"Level Id: {id} nicht vorhanden.";
            levelPreviewText.Style = levelPreviewText.Style with { Color = level != null ? Looks.OnCream : Looks.Accent };
        }
    }
}
