/*
 * Drives the developer panel in a running game: it plays cutscenes, moves the player forward and
 * deletes the savegame. Each test calls Open first, which brings the game to the Editor scene, and
 * then works through the panel or directly on the account service. Changes inside ChangeForGood
 * are meant to last, while a cutscene watched from the panel must leave the savegame file as it
 * was. The services are looked up anew at each use, through the Account and Panel properties.
 */
namespace Pelorin.Tests.DevTools;

public sealed class DeveloperPanelTests
{
    private readonly StartedGame game = new();

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    private EditorScenePanel Panel => game.Runtime.Find<EditorScenePanel>()!;

    [Fact]
    public void ACutsceneIsWatchedWithoutATraceAndEndsAtThePanel()
    {
        Open();
        var savegame = File.ReadAllBytes(game.Runtime.Platform.Data.PathOf("offlineData.wtf"));
        Panel.PlayTask(0);
        game.StepUntil(() => game.SceneName == SceneNames.Environment && StartedGame.Get<CmdListService>().ListRunning);
        // Each round is one second of play and one tap, so a cutscene may take up to 200 of them
        // before the test fails.
        for (var seconds = 0; game.SceneName != SceneNames.Editor; seconds++)
        {
            Assert.True(seconds < 200, "The cutscene doesn't end.");
            game.StepSeconds(1);
            game.Tap();
        }

        // A save that comes late, after the return to the panel, would still show in the
        // comparison of the bytes.
        game.StepSeconds(3);
        Assert.Null(Account.TaskForTestingPurpose);
        Assert.Equal(savegame, File.ReadAllBytes(game.Runtime.Platform.Data.PathOf("offlineData.wtf")));
    }

    [Fact]
    public void APlayerIsMovedForwardWithTheStoryThatHisStarsPayFor()
    {
        Open();
        Account.ChangeForGood(() => new FastForward(_ => { }).HandleLevelUp(12));
        StartedGame.Get<CutscenePreviewService>().StartGameNormaly();
        game.StepUntil(() => game.SceneName == SceneNames.Environment);
        // Moving forward to 12 makes 12 the highest level reached and leaves 13 as the one to play
        // next.
        Assert.Equal((12, 13), (Account.GetUserMaxLevel(), Account.GetAvailableLevels().Single()));
        Assert.NotEmpty(Account.GetAvailableCutscenes());
        Assert.True(Account.GetFinishedCutscenes().Count > 5);
        Assert.False(Account.DontSave);
        Account.GetStorylineProgress(storylineId: 1, out _, out var letters);
        Assert.Equal(1, letters);

        Account.ChangeForGood(() => new FastForward(_ => { }).HandleLevelUp(99));
        // 99 lies beyond the story, so the player stops at 40; the win after it leads on to the
        // replays.
        Assert.Equal(40, Account.GetUserMaxLevel());
        Account.RecordWin(Account.GetAvailableLevels().Single(), SpecialLevelType.None);
        Assert.True(Account.GetAvailableLevels().Single() >= LevelOrder.FirstReplay);
    }

    [Fact]
    public void ACutsceneThatThePlayerIsInPlaysInPlaceOfNoOtherAndNotOnceMore()
    {
        Open();
        Account.ChangeForGood(() =>
        {
            new FastForward(_ => { }).HandleLevelUp(5);
            // The player is now in the middle of a cutscene of his own, yet the panel has to play
            // task 0 and not that one.
            Account.SetStartedCutscene(Account.GetAvailableCutscenes()[0]);
        });
        Panel.PlayTask(0);
        game.StepUntil(() => game.SceneName == SceneNames.Environment && StartedGame.Get<CmdListService>().ListRunning);
        Assert.Equal(0, StartedGame.Get<CmdListService>().GetCurrentTask()!.Id);

        Account.DontSave = false;
        // Moving on past the started cutscene has to clear it, or it would play again.
        new FastForward(_ => { }).HandleLevelUp(12);
        Assert.Equal(CutsceneAccount.NoCutscene, Account.GetStartedCutscene());
    }

    /// <summary>Sheets may come from a server.</summary>
    [Fact]
    public void RowsThatMakeNoSenseAreLeftOut()
    {
        Open();
        var config = StartedGame.Get<ConfigWrapper>();
        // One text is valid JSON with nothing in its list, the other breaks off and can't be
        // parsed. Both are set before the player moves forward, so that this has to cope with
        // them.
        config.GetAllAnimalTreatmentTemplates()[0].StepsAsString = "[null]";
        config.GetAllCutsceneConfigs()[2].CmdConfigJsonStringUnlockIds = "[[";
        Account.ChangeForGood(() => new FastForward(_ => { }).HandleLevelUp(12));
        StartedGame.Get<PelorinSceneService>().LoadLevelEditor();
        game.StepUntil(() => game.SceneName == SceneNames.LevelEditor);
        Account.DontSave = false;
        Assert.True(Account.GetFinishedCutscenes().Count > 5);
    }

    [Fact]
    public void TheSavegameIsDeletedWithTheSecondClick()
    {
        Open();
        var delete = Panel.Node.FindInChildren("Delete savegame")!.GetInChildren<Button>()!;
        game.Click(delete);
        game.Click(delete); // A double click only asks.
        Assert.False(game.Runtime.HasEnded);
        // After this pause the next click counts as a new one and no longer as part of the double
        // click.
        game.StepSeconds(0.3);
        game.Click(delete);
        Assert.True(game.Runtime.HasEnded);
    }

    [Fact]
    public void WhoSkipsTheFilmAfterTheFirstWinReachesNothingOfThePanelBehindIt()
    {
        Open();
        game.Runtime.Screen.Resize(1080, 1920);
        Account.ChangeForGood(() => Account.SetFinishedLevels([1]));
        StartedGame.Get<CutscenePreviewService>().StartGameNormaly();
        Assert.True(StartedGame.Get<IntroService>().IntroIsActive);
        // The taps go on until the panel's scene is gone, so one that reached the panel behind the
        // film could start a task there.
        while (game.SceneName == SceneNames.Editor)
        {
            game.Tap();
        }

        Assert.Null(Account.TaskForTestingPurpose);
    }

    /// <summary>
    /// The size is set first, so that the panel is laid out for a wide screen; the three seconds
    /// let the scene settle before anything is clicked.
    /// </summary>
    private void Open()
    {
        game.Runtime.Screen.Resize(1920, 1080);
        ToolRequest.Current.OpenDeveloperPanel();
        game.StepUntil(() => game.SceneName == SceneNames.Editor);
        game.StepSeconds(3);
    }
}
