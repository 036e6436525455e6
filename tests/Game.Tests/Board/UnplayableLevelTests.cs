namespace Pelorin.Tests.Levels;

public sealed class UnplayableLevelTests
{
    [Fact]
    public void A_level_that_does_not_exist_leads_back_to_the_clinic_with_a_word_of_regret()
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
