namespace Pelorin.Tests.Ui;

/// <summary>
/// The started game in the clinic, for popups to be opened, used and looked at:
/// <c>stage.Popups.OpenPopup&lt;SettingsPopup&gt;(); stage.Look("settings");</c>
/// </summary>
internal sealed class PopupStage
{
    public PopupStage(string scene = SceneNames.Environment, Action? prepare = null)
    {
        Game = new(prepare);
        var isShown = false;
        Game.StepUntil(() => Game.SceneName == SceneNames.Loading && StartedGame.Get<LoadingService>().EveryThingInitialized);
        SkipIntro();
        StartedGame.Get<PelorinSceneService>().OnSceneChangeFadeInComplete += () => isShown = true;
        Game.StepUntil(() => isShown);
        if (Game.SceneName != scene)
        {
            isShown = false;
            StartedGame.Get<PelorinSceneService>().ChangeScene(scene);
            Game.StepUntil(() => isShown);
        }
    }

    public StartedGame Game { get; }

    public PLPopupService Popups => StartedGame.Get<PLPopupService>();

    /// <summary>Lets what was opened come to rest, draws it, and fails where something has no room.</summary>
    public void Look(string name, double afterSeconds = 1)
    {
        Game.StepSeconds(afterSeconds);
        PopupPictures.Take(Game.Host, name);
    }

    public void Click(Component control) => Game.Click(control);

    public void Touch(Component control)
    {
        var place = HeadlessHost.PlaceOf(control);
        Game.Runtime.Input.Queue.PutFingerDown(1, place);
        Game.Host.Step();
        Game.Runtime.Input.Queue.LiftFinger(1, place);
        Game.Host.Step(2);
    }

    public void Strike(Key key) => Game.Host.Strike(key);

    /// <summary>Neither the intro nor the first cutscene gets in the way.</summary>
    private static void SkipIntro()
    {
        var account = StartedGame.Get<PlayerAccountService>();
        account.SetFirstVideoPlayed(true);
        account.SetFinishedCutscenes([0]);
        account.SetAvailableCutscenes([1]);
    }
}
