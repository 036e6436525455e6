namespace Pelorin.Manager;

/// <summary>Asks now and then what players think of the game, when they come home from a level that they have won.</summary>
public sealed class EvaluationService : IService
{
    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static LeftClinic Left => Runtime.Current.Belongings.Get<LeftClinic>();

    /// <param name="finishedLevels">So many are won.</param>
    /// <param name="start">After so many it asks first.</param>
    /// <param name="interval">And again after so many more; 0 for never.</param>
    public static bool IsDue(int finishedLevels, int start, int interval)
    {
        var sinceStart = finishedLevels - start + 1;
        return (interval == 0 ? sinceStart : sinceStart % interval) == 1;
    }

    public void OnBeforeSceneChanged() => Left.FinishedLevels = Account.GetFinishedLevelsCount();

    public void OnAfterSceneChanged()
    {
        var finished = Account.GetFinishedLevelsCount();
        var (start, interval) = (Account.Constants.EvaluationStartLevel, Account.Constants.EvaluationLevelInterval);
        var hasWon = finished > Left.FinishedLevels;
        Left.FinishedLevels = finished;
        if (hasWon && IsDue(finished, start, interval) && !Account.GetRatingGiven() && ComesFromLevel())
        {
            ServiceManager.GetService<PLPopupService>().EnqueuePopup<EvaluationPopup>();
        }
    }

    private static bool ComesFromLevel()
    {
        var scenes = ServiceManager.GetService<PelorinSceneService>();
        return scenes.LastScene == SceneNames.Minigame
            && scenes.GetCurrentLoadingType() == LoadingType.SceneChange
            && !CmdListService.CutsceneIsRunning;
    }

    /// <summary>What the player had when the clinic was left last: the service itself stays behind there.</summary>
    private sealed class LeftClinic
    {
        public int FinishedLevels { get; set; }
    }
}
