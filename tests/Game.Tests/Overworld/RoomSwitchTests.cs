namespace Pelorin.Tests.Overworld;

public class RoomSwitchTests
{
    [Fact]
    public void AnotherRoomTakesThePlaceOfTheOld()
    {
        var stage = new ClinicStage();
        stage.Account.SetFinishedCutscenes([0, 1]);
        var before = stage.Rooms.GetCurrentEnvironment();
        var loads = 0;
        stage.Rooms.OnEnvironmentLoaded += () => loads++;
        stage.Rooms.SwitchEnvironment(EnvironmentType.Kitchen, LoadingType.Environment);
        stage.Game.StepSeconds(3);
        Assert.False(before!.IsAlive);
        Assert.Equal((EnvironmentType.Kitchen, 1), (stage.Rooms.GetCurrentEnvironmentType(), loads));
        Assert.Equal(EnvironmentType.Kitchen, stage.Account.GetLastEnvironment());
        Assert.Equal(RoomPlan.Current!.Waypoints.Count, StartedGame.Get<PathService>().Waypoints.Count);
        Assert.Empty(stage.Game.Faults);
    }

    [Fact]
    public void ACutsceneUnderTestPlaysButIsNotResumed()
    {
        var stage = new ClinicStage();
        stage.Account.SetFinishedCutscenes([0, 1]);
        var task = StartedGame.Get<TaskService>().GetOrCreateTask(5)!;
        task.Node.Parent = StartedGame.Get<CutscenePreviewService>().Node;
        stage.Account.TaskForTestingPurpose = task;
        stage.Return();
        Assert.Equal((true, 5), (StartedGame.Get<CmdListService>().ListRunning, StartedGame.Get<CmdListService>().GetCurrentTask()?.Id));
        Assert.Equal(-1, stage.Account.GetStartedCutscene());
    }

    /// <summary>Sheets may come from a server.</summary>
    [Fact]
    public void ACutsceneWhoseRowMakesNoSenseKeepsNobodyOutOfTheClinic()
    {
        var stage = new ClinicStage();
        stage.Account.SetFinishedCutscenes([0, 20]);
        stage.Account.SetLastCutscenePlayed(true);
        Vostrel.Services.Configuration.Config.Get<CutsceneTemplate>(ConfigIds.CutsceneTemplate, 20)!.CmdConfigJsonStringUnlockIds = "[21";
        stage.Return();
        stage.Game.StepSeconds(1);
        Assert.All(stage.Game.Faults, fault => Assert.StartsWith("Row 20 ", fault));
    }
}
