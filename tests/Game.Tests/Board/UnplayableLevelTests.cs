namespace Pelorin.Tests.Levels;

public sealed class UnplayableLevelTests
{
    [Fact]
    public void ALevelThatDoesNotExistLeadsBackToTheClinicWithAWordOfRegret()
    {
        var stage = new PopupStage();
        var lives = PlayedLevel.Account.GetPlayerLifes();
        PlayedLevel.Account.SetAvailableLevels([4711]);

        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
        stage.Game.StepUntil(() => stage.Popups.Get<ErrorPopup>() is { IsOpen: true });

        Assert.Equal((SceneNames.Environment, lives), (stage.Game.SceneName, PlayedLevel.Account.GetPlayerLifes()));
        Assert.Single(stage.Game.Faults);
    }
}
