namespace Pelorin.Tests.Overworld;

public class RoomSwitchTests
{
    [Fact]
    public void AnotherRoomTakesThePlaceOfTheOld()
    {
        var stage = new ClinicStage();
        stage.Account.SetFinishedCutscenes([0, 1]);
        var button = new UiNode("button", new UiNode("sign").Spawn());
        button.Add(new TapZone());
        var changer = button.Add(new EnvironmentChangerButton { NewEnvironmentType = EnvironmentType.Kitchen });
        stage.Host.Step();

        var before = stage.Rooms.GetCurrentEnvironment();
        var loads = 0;
        stage.Rooms.OnEnvironmentLoaded += () => loads++;
        stage.Rooms.SwitchEnvironment(EnvironmentType.Kitchen, LoadingType.Environment);
        stage.Game.StepSeconds(3);
        Assert.False(before!.IsAlive);
        Assert.Equal((EnvironmentType.Kitchen, 1), (stage.Rooms.GetCurrentEnvironmentType(), loads));
        Assert.Equal(EnvironmentType.Kitchen, stage.Account.GetLastEnvironment());
        Assert.Equal(RoomPlan.Current!.Waypoints.Count, StartedGame.Get<PathService>().Waypoints.Count);
        Assert.True(changer.Node.Parent!.Active);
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

    /// <summary>A window twice as wide as high, and a part of the world of 10 x 4 or 6 x 4 that should fit.</summary>
    [Theory]
    [InlineData(FitMode.Width, 10, 2.5f)]
    [InlineData(FitMode.Height, 10, 2)]
    [InlineData(FitMode.FitInSmaller, 10, 2)]
    [InlineData(FitMode.FitInSmaller, 6, 1.5f)]
    [InlineData(FitMode.ExpandToLarger, 10, 2.5f)]
    [InlineData(FitMode.ExpandToLarger, 6, 2)]
    [InlineData(FitMode.None, 6, Camera.DefaultHalfHeight)]
    public void CamerasFitTheWindow(FitMode mode, float width, float halfHeight)
    {
        var host = new HeadlessHost();
        host.Runtime.Screen.Resize(2000, 1000);
        var node = new Node("camera").Spawn();
        var camera = node.Add<Camera>();
        node.Add(new CameraSizeSetter { Fitting = mode, TargetWidth = width, TargetHeight = 4 });
        host.Step(2);
        Assert.Equal(halfHeight, camera.HalfHeight, 3);
    }
}
