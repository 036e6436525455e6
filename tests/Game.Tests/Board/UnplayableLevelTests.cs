/*
 * Opens a level that does not exist and expects an error popup, the way back to the clinic scene,
 * no life lost, no star awarded and a single recorded fault.
 */
namespace Pelorin.Tests.Levels;

public sealed class UnplayableLevelTests
{
    [Fact]
    public void ALevelThatDoesNotExistLeadsBackToTheClinicWithAWordOfRegret()
    {
        var stage = new PopupStage();
        var lives = PlayedLevel.Account.GetPlayerLifes();
        PlayedLevel.Account.SetFinishedLevels([1, 2]);
        // The sole available level is one without data.
        PlayedLevel.Account.SetAvailableLevels([4711]);

        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
        stage.Game.StepUntil(() => stage.Popups.Get<ErrorPopup>() is { IsOpen: true });

        Assert.Equal((SceneNames.Environment, lives), (stage.Game.SceneName, PlayedLevel.Account.GetPlayerLifes()));
        Assert.False(StartedGame.Get<MainUIService>().QuestBoard!.MovingStarSequenceIsActive, "A star comes that nobody has won.");
        Assert.Single(stage.Game.Faults);
    }
}
