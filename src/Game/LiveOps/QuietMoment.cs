namespace Pelorin.Manager;

/// <summary>Messages never come over a film, a cutscene, a lesson, another popup, the loading screen, the dark or the star of a won level.</summary>
public static class QuietMoment
{
    public static bool IsNow => IsNowOrAfterStar && !QuestBoard.IsStarDue;

    /// <summary>For popups that are enqueued: those wait for the star by themselves.</summary>
    public static bool IsNowOrAfterStar =>
        !CmdListService.CutsceneIsRunning
        && !ServiceManager.GetService<TutorialService>().TutorialRunning
        && !ServiceManager.GetService<PLPopupService>().HasOpenOrPendingPopups()
        && !LoadingScreenService.CoversGame
        && !ServiceManager.GetService<FadeOverlayService>().IsShut
        && !ServiceManager.GetService<IntroService>().IntroIsActive;
}
