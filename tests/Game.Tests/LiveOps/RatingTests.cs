/*
 * Checks when the rating popup appears as the number of won levels grows. IsAskedAfter goes into a
 * level and back to the clinic with a given count, and watches the popups that open. The calls
 * build on each other, so their order is part of the test.
 */
namespace Pelorin.Tests.LiveOps;

public sealed class RatingTests
{
    private readonly PopupStage stage = new();

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    [Fact]
    public void PlayersAreAskedAfterSomeWinsAndNeverAgainOnceTheyHaveAnswered()
    {
        Assert.False(IsAskedAfter(wonLevels: 14));
        Assert.True(IsAskedAfter(wonLevels: 15));
        Assert.False(IsAskedAfter(wonLevels: 15));
        Assert.False(IsAskedAfter(wonLevels: 16));
        Assert.True(IsAskedAfter(wonLevels: 135));

        // 255 is as far from 135 as 135 is from 15, so the answer given is what keeps the popup
        // away.
        Account.SetRatingGiven(true);
        Assert.False(IsAskedAfter(wonLevels: 255));
    }

    /// <summary>Plays a level, which is lost where nothing was won since the last time.</summary>
    private bool IsAskedAfter(int wonLevels)
    {
        var isAsked = false;
        void Note(PopupBase popup) => isAsked |= popup is EvaluationPopup;
        stage.Popups.PopupOpening += Note;
        Change(SceneNames.Minigame);
        // Set between the two scene changes, as a win in the level would do it.
        Account.SetFinishedLevelsCount(wonLevels);
        Change(SceneNames.Environment);
        do
        {
            stage.Game.StepSeconds(1);
            stage.Popups.GetActivePopups().ForEach(popup => popup.ForceCloseInstant());
        }
        while (stage.Popups.HasOpenOrPendingPopups());
        stage.Popups.PopupOpening -= Note;
        return isAsked;
    }

    private void Change(string scene)
    {
        // The callback is set before the change begins, so its end can't be missed.
        var isThere = false;
        StartedGame.Get<PelorinSceneService>().OnSceneChangeFadeInComplete = () => isThere = true;
        StartedGame.Get<PelorinSceneService>().ChangeScene(scene);
        stage.Game.StepUntil(() => isThere);
    }
}
