/*
 * Checks which levels and tasks the game offers when the savegame and the game's content do not
 * match, as after an update. Most tests start a machine, write such a savegame through the
 * account, quit, start again and step until the game has put the progress right. Others call
 * RecordWin or ReplayLevels directly and look at the result without a restart.
 */
namespace Pelorin.Tests.Savegame;

/// <summary>There is always a level to play.</summary>
public sealed class ContentProgressTests : IDisposable
{
    /// <summary>
    /// Stands for a level or a task that the savegame names and the running game does not have.
    /// </summary>
    private const int OfAnotherVersion = 9999;

    private readonly Machine machine = new();

    public void Dispose() => machine.Dispose();

    [Theory]
    [InlineData(0, null, true)]
    [InlineData(1, null, false)]
    [InlineData(-2, OfAnotherVersion, true)]
    [InlineData(1, OfAnotherVersion, false)]
    public void AfterTheLastLevelComesAReplayOrWhatAnUpdateBrings(int newLevels, int? missing, bool replays)
    {
        var account = machine.Start();
        var last = ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate().MaxLevelId;
        // With newLevels at 1 the last level is still open, at 0 all are won, and at -2 the
        // savegame also holds last + 1 and last + 2, which this game lacks.
        account.SetFinishedLevels(Enumerable.Range(1, last - newLevels).ToList());
        account.SetAvailableLevels(missing is { } level ? [level] : []);
        account.SetFinishedCutscenes([0]);
        machine.Quit();

        account = machine.Start();
        // Waits for exactly one level on offer that this game knows; the foreign one must have
        // been replaced, not joined.
        machine.StepUntil(() => account.GetAvailableLevels() is [not OfAnotherVersion]);

        Assert.Equal(replays, ServiceManager.GetService<ContentProgressService>().AllLevelsArePlayed());
        var next = account.GetAvailableLevels().Single();
        // Any replay id is cut down to FirstReplay, so the test accepts whichever replay was
        // picked, while an ordinary level has to be exactly the last one.
        Assert.Equal(replays ? LevelOrder.FirstReplay : last, Math.Min(next, LevelOrder.FirstReplay));
        // A first replay counts on from the last real level, even where the savegame had finished
        // levels beyond it.
        Assert.Equal(replays ? last + 1 : last, ReplayLevels.NumberOf(next));
        // Once this level is in the reserved pool, the number for a replay moves on by one, so it
        // depends on the account and not on the id alone. An ordinary level keeps its number.
        account.SetFinishedLevelsReservedPool(next);
        Assert.Equal(replays ? last + 2 : last, ReplayLevels.NumberOf(next));
    }

    /// <summary>It may be a level that only another version of the game has, or one that was begun before the support has brought back a lost savegame.</summary>
    [Theory]
    [InlineData(OfAnotherVersion, OfAnotherVersion, new int[0])]
    [InlineData(2, 10, new[] { 10 })]
    public void AWinLeadsNobodyBack(int won, int next, int[] nextAfterwards)
    {
        var account = machine.Start();
        account.SetAvailableLevels([next]);
        // Winning takes the won level off the offer and adds nothing in its place: 9999 leaves an
        // empty list, and winning 2 leaves 10 alone without offering 3.
        account.RecordWin(won, SpecialLevelType.None);
        Assert.Equal(nextAfterwards, account.GetAvailableLevels());
    }

    /// <summary>The support has changed the savegame while that level was being won.</summary>
    [Fact]
    public void WhoWinsAnOldLevelAfterTheLastOneGoesOnWithAReplay()
    {
        var account = machine.Start();
        var last = ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate().MaxLevelId;
        account.SetFinishedLevels([last]);
        account.SetAvailableLevels([]);
        account.SetFinishedCutscenes([0]);
        // Level 3 is recorded after the last level, so the most recent win is not the highest one.
        // Going on from 3 would lead back to level 4.
        account.RecordWin(3, SpecialLevelType.None);
        machine.Quit();

        machine.Start();
        // Reaching this condition is the whole check.
        machine.StepUntil(ServiceManager.GetService<ContentProgressService>().AllLevelsArePlayed);
    }

    [Fact]
    public void TasksOfAnUpdateAreOnOfferAtOnceAndAnnouncedWhenThePopupsOfTheDayHaveGone()
    {
        var account = machine.Start();
        account.SetFirstVideoPlayed(true);
        account.SetFinishedLevels([.. Enumerable.Range(1, 30)]);
        // Tasks 0 to 9 are done and none is on offer, as if the previous content had ended there;
        // task 10 is what the update brings.
        account.SetFinishedCutscenes([.. Enumerable.Range(0, 10)]);
        account.SetAvailableCutscenes([]);
        account.SetLastCutscenePlayed(true);
        machine.Quit();

        machine.Start();
        var popups = ServiceManager.GetService<PLPopupService>();
        machine.StepUntil(popups.HasOpenPopups);
        // A popup is open at this point: the task and its pin must already be there, but the
        // announcement must wait.
        machine.StepSeconds(1);
        Assert.Equal([10], ServiceManager.GetService<TaskService>().AvailableTasks.Select(task => task.Id));
        Assert.Equal([10], ServiceManager.GetService<EnvironmentService>().GetCurrentTaskPins().Where(pin => pin.Node.Active).Select(pin => pin.Cutscene));
        Assert.False(MainUIService.IsAnnouncingTasks);

        // Closing once is not enough, as further popups may follow, so they are closed at each
        // step until the announcement begins.
        machine.StepUntil(() =>
        {
            popups.CloseAllPopups();
            return MainUIService.IsAnnouncingTasks;
        });
        Assert.False(popups.HasOpenPopups());
    }

    [Fact]
    public void NewLevelsAreAnnouncedAfterACutsceneThatWasInterrupted()
    {
        var account = machine.Start();
        account.SetFinishedLevels([.. Enumerable.Range(1, 30)]);
        account.SetLastLevelPlayed(true);
        account.SetAvailableCutscenes([7]);
        // Available and started but not finished: this is how a cutscene that was cut off looks in
        // the savegame, and the next start plays it again.
        account.SetStartedCutscene(7);
        machine.Quit();

        machine.Start();
        machine.StepUntil(() => CmdListService.CutsceneIsRunning);
        var popups = ServiceManager.GetService<PLPopupService>();
        // Checked while the cutscene is watched to its end: the popup must be neither open nor
        // waiting as long as it runs, and must be there once it does not.
        new Spectator(machine.Host).WatchToEnd(() => Assert.Equal(!CmdListService.CutsceneIsRunning, popups.IsOpenOrPending<ContentFinishedPopup>()));
    }

    /// <summary>Also where the game ended before the player heard that all tasks were done.</summary>
    [Theory]
    [InlineData(5, null, true)]
    [InlineData(9, null, false)]
    [InlineData(9, OfAnotherVersion, false)]
    public void AnUpdateLeadsOnWhicheverTaskWasTheLast(int last, int? missing, bool wasTold)
    {
        var account = machine.Start();
        account.SetFinishedLevels([1]);
        // The last task is taken out and put at the end, so 5 gives 0 to 4, 6 to 9, then 5. The
        // order tells which task was done last, and the way to 10 must not depend on it.
        account.SetFinishedCutscenes([.. Enumerable.Range(0, 10).Except([last]), last]);
        account.SetAvailableCutscenes(missing is { } task ? [task] : []);
        account.SetLastCutscenePlayed(wasTold);
        machine.Quit();

        account = machine.Start();
        // Only the end of the list is checked, so an unknown task may still stand before 10.
        machine.StepUntil(() => account.GetAvailableCutscenes() is [.., 10]);
        Assert.False(account.GetLastCutscenePlayed());
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("NN", false)]
    [InlineData("NNN", true)]
    [InlineData("DNNN", true)]
    [InlineData("NNND", false)]
    [InlineData("NNNN", false)]
    public void ThreeNormalReplaysAreFollowedByAHarderOne(string won, bool isHarder)
    {
        // The newest win is the last letter. "NNN" calls for a harder level, also after an earlier
        // D, while "NNND" and "NNNN" lead to a normal one.
        var last = won.Select(letter => letter == 'N' ? DifficultyEnum.Normal : DifficultyEnum.Difficult);

        // Which of the harder difficulties comes is left open; the fixed seed makes each run
        // repeat the same choice.
        Assert.Equal(isHarder, ReplayLevels.NextDifficulty(last, new RandomSource(1)) != DifficultyEnum.Normal);
    }
}
