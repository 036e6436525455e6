/*
 * Fills the start popup with the data of one level and leads from it into the level or back to the
 * clinic. OnBeforeOpen sets texts, goals and powerups, and then the buttons begin to move once
 * they are open. What happens after closing hangs on WhenClosed: it brings the main interface back
 * unless the play button has replaced it with LoadScene.
 */
namespace Pelorin.UI.Popups;

/// <summary>What the next level asks for, what the player can take along, and the button that begins it.</summary>
public sealed partial class StartPopup : PopupBase<StartPopupData>
{
    /// <summary>A powerup was chosen.</summary>
    public event Action<StartPopupPowerupType>? OnBoosterButtonSelected;

    /// <summary>The level is about to load.</summary>
    public event Action? OnLevelLoad;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    /// <summary>None while the scene changes.</summary>
    private static MainUIService? MainInterface => ServiceManager.FindService<MainUIService>();

    public void SetPlayButtonState(bool interactable) => playButton.Button.Interactable = interactable;

    public void SetBoosterButtonState(bool interactable) => powerupButtonGroup.SetBoosterButtonState(interactable);

    protected override void Initialize() => powerupButtonGroup.OnBoosterButtonSelected += BoosterButtonSelected;

    protected override void OnBeforeOpen()
    {
        // Set anew with each opening, so a plain close returns the upper bar and the side menu
        // that StartPopupService moved out.
        WhenClosed = static () => MainInterface?.MoveInUI(topUI: true, bottomUI: false, moveSettings: false, sideMenu: true);
        ShowMood(Data.Difficulty);
        SetupTexts();
        objectives.Show(Data.ObjectiveDataFromConfig);
        powerupButtonGroup.Setup();
        MainInterface?.SetPlayButtonsInteractable(true);
    }

    /// <summary>
    /// Needs the Setup call from OnBeforeOpen, since only buttons marked as unlocked wobble.
    /// </summary>
    protected override void OnAfterOpen() => powerupButtonGroup.StartWobble();

    public override void OpenButtons()
    {
        base.OpenButtons();
        playButtonAnimator.SetTrigger("Idle");
    }

    /// <summary>
    /// Replaces the action before closing, so the level loads after the popup is gone and the main
    /// interface is not moved back in between.
    /// </summary>
    private void OnPlayButtonPressed()
    {
        WhenClosed = LoadScene;
        Close();
    }

    /// <summary>
    /// The choice lives in the buttons of this popup, so it is written to the account before the
    /// scene changes.
    /// </summary>
    private void LoadScene()
    {
        OnLevelLoad?.Invoke();
        powerupButtonGroup.SavePowerups();
        ServiceManager.GetService<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
    }

    private void BoosterButtonSelected(StartPopupPowerupType type) => OnBoosterButtonSelected?.Invoke(type);

    private void SetupTexts()
    {
        titleText.Text = Account.IsSpecialLevelDataInUse()
            ? Translate("title_" + Account.GetSpecialLevelData().Type.ToString().ToLowerInvariant())
            : $"{Translate("title")} {ReplayLevels.NumberOf(Data.LevelId)}";
        difficultyText?.Text = Translate($"difficulty_{Data.Difficulty}");

        contentText.Text = Translate("content");
        powerupText.Text = Translate("powerups");
        playButton.Text = Translate("playbutton");
        speechText.Text = Translate($"speechbubble_{Data.Difficulty}_{DrawSpeech()}");
    }

    /// <summary>Never the same twice in a row.</summary>
    private static int DrawSpeech()
    {
        var spoken = Runtime.Belongings.Get<Speech>();
        // Moves on by 1 to 4 places and wraps at 5, which can't end on the last number: 3 plus 4
        // gives 2. As Last begins at 0, the very first draw is one of 1 to 4.
        return spoken.Last = (spoken.Last + Runtime.Random.Range(1, SpeechPoolSize)) % SpeechPoolSize;
    }

    private static string Translate(string name) => LocaUtilities.GetTranslation("popup_start_" + name);

    private sealed class Speech
    {
        public int Last { get; set; }
    }
}
