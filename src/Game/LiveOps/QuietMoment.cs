namespace Pelorin.Manager;

/// <summary>Messages never come over a cutscene, a lesson, another popup or the loading screen.</summary>
public static class QuietMoment
{
    public static bool IsNow =>
        !CmdListService.CutsceneIsRunning
        && !ServiceManager.GetService<TutorialService>().TutorialRunning
        && !ServiceManager.GetService<PLPopupService>().HasOpenOrPendingPopups()
        && !ServiceManager.GetService<LoadingScreenService>().LoadingScreen.IsActive;
}
