namespace Pelorin;

/// <summary>Escape asks whether to close the game, unless it has just closed a popup.</summary>
public sealed partial class Bootstrap : IUpdating
{
    private bool backKeyIsForPopup;

    /// <summary>Whether the player may go back at all, in a popup or out of the game.</summary>
    public static bool BackKeyIsFree
    {
        get
        {
            var tutorial = ServiceManager.GetService<TutorialService>();
            return (!tutorial.TutorialRunning || tutorial.IsAside)
                && !tutorial.DisableCloseGamePopup
                && !ServiceManager.GetService<IntroService>().IntroIsActive;
        }
    }

    /// <summary>While the game starts, questions lie before the loading screen, once there are texts for them; later nobody would see them.</summary>
    private static bool QuestionsAreHidden =>
        ServiceManager.GetService<LocalizationService>().CurrentTranslationSheet == null
        || LoadingScreenService.CoversGame && Runtime.Scenes.Active.Name != SceneNames.Loading;

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    void IUpdating.Update()
    {
        if (Runtime.Input.WentDown(Key.Escape))
        {
            backKeyIsForPopup = Popups.HasOpenPopups();
        }

        if (Runtime.Input.WentUp(Key.Escape) && !backKeyIsForPopup && BackKeyIsFree && !QuestionsAreHidden)
        {
            AskToClose();
        }

        if (Runtime.Platform.Browser.TakeFailure() is { } page)
        {
            TellWhereIs(page);
        }
    }

    private static void AskToClose() => Popups.OpenPopup<AllowCancelPopup, AllowCancelPopupData>(new()
    {
        DogHeadType = DogHeadType.Sad,
        HeaderText = LocaUtilities.GetTranslation("popup_close_game_title"),
        ContentText = LocaUtilities.GetTranslation("popup_close_game_content"),
        AllowText = LocaUtilities.GetTranslation("popup_close_game_close_popup_button"),
        CancelText = LocaUtilities.GetTranslation("popup_close_game_close_game_button"),
        Icon = "Heart",
        AllowAction = () => Popups.Get<AllowCancelPopup>()?.OnClickClose(),
        CancelAction = Runtime.Quit,
    });
}
