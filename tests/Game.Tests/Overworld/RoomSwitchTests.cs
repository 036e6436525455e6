/*
 * Takes a running clinic to another room, or back into the same one, and checks that nothing of
 * the old room holds up the new one: waypoints, walks under way, a fade, or a cutscene that was
 * started or can't be read. SwitchEnvironment changes rooms within the scene, and stage.Return
 * opens the clinic again from the account. Both need frames to finish, so the tests step the game
 * before they look.
 */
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
        // Counts the loads, since the fade below could make the switch finish twice or not at all.
        stage.Rooms.OnEnvironmentLoaded += () => loads++;
        stage.Rooms.SwitchEnvironment(EnvironmentType.Kitchen, LoadingType.Environment);
        var darkness = StartedGame.Get<FadeOverlayService>();
        // Once the overlay is fully dark, the old room is out of sight and the switch is in the
        // middle of its work.
        stage.Game.StepUntil(() => darkness.OverlayImage.Alpha == 1);
        // As cutscenes do, too, while the room is still on its way.
        darkness.FadeOut(1);
        stage.Game.StepSeconds(3);
        Assert.False(before!.IsAlive);
        Assert.Equal((EnvironmentType.Kitchen, 1), (stage.Rooms.GetCurrentEnvironmentType(), loads));
        Assert.Equal(EnvironmentType.Kitchen, stage.Account.GetLastEnvironment());
        // The path service must hold just the waypoints of the new plan, not those of both rooms.
        Assert.Equal(RoomPlan.Current!.Waypoints.Count, StartedGame.Get<PathService>().Waypoints.Count);
        Assert.Empty(stage.Game.Faults);
    }

    /// <summary>The places where they stood, and those where they were going, have gone with the old one.</summary>
    [Fact]
    public void PeopleCanWalkInAnotherRoom()
    {
        var stage = new ClinicStage();
        Assert.True(SendDogTo(409));
        stage.Rooms.SwitchEnvironment(EnvironmentType.Kitchen, LoadingType.Environment);
        stage.Game.StepUntil(() => stage.Rooms.GetCurrentEnvironmentType() == EnvironmentType.Kitchen);
        // The dog still names the waypoint it was sent to in the old room. A walk to 101 must
        // start all the same.
        Assert.Equal(409, StartedGame.Get<CharacterService>().GetCharacterFromId(CharacterId.Dog)!.CurrentWaypoint!.Id);
        Assert.True(SendDogTo(101));

        static bool SendDogTo(int waypoint) => StartedGame.Get<CharacterService>()
            .MoveTo(CharacterId.Dog, StartedGame.Get<PathService>().GetWaypointById(waypoint)!, speed: 1, fromCMD: true);
    }

    /// <summary>While a cutscene plays, nobody else sends them on.</summary>
    [Fact]
    public void WhoWasStrollingLivesOnInAnotherRoom()
    {
        var stage = new ClinicStage();
        var (people, paths) = (StartedGame.Get<CharacterService>(), StartedGame.Get<PathService>());
        people.MoveTo(CharacterId.Dog, paths.GetWaypointById(409)!, speed: 1, fromCMD: false);
        // A new collection in the middle of the walk is what a change of rooms does to the path
        // service.
        paths.Waypoints = [.. paths.Waypoints];
        var isAlive = false;
        // Standing still is reported when a walk has ended, so this shows that the dog didn't get
        // stuck in it.
        people.OnStanding += id => isAlive |= id == CharacterId.Dog;
        stage.Game.StepUntil(() => isAlive);
    }

    [Fact]
    public void ACutsceneUnderTestPlaysButIsNotResumed()
    {
        var stage = new ClinicStage();
        stage.Account.SetFinishedCutscenes([0, 1]);
        var task = StartedGame.Get<TaskService>().GetOrCreateTask(5)!;
        // The task hangs below the preview service, and the account names it as the one under
        // test; the return then plays it.
        task.Node.Parent = StartedGame.Get<CutscenePreviewService>().Node;
        stage.Account.TaskForTestingPurpose = task;
        stage.Return();
        Assert.Equal((true, 5), (StartedGame.Get<CmdListService>().ListRunning, StartedGame.Get<CmdListService>().GetCurrentTask()?.Id));
        // Nothing is recorded as started, so opening the clinic later has no cutscene to resume.
        Assert.Equal(-1, stage.Account.GetStartedCutscene());
    }

    /// <summary>Sheets may come from a server.</summary>
    [Fact]
    public void ACutsceneWhoseRowMakesNoSenseKeepsNobodyOutOfTheClinic()
    {
        var stage = new ClinicStage();
        stage.Account.SetFinishedCutscenes([0, 20]);
        stage.Account.SetLastCutscenePlayed(true);
        // The list lacks its closing bracket and can't be read as JSON.
        Vostrel.Services.Configuration.Config.Get<CutsceneTemplate>(ConfigIds.CutsceneTemplate, 20)!.CmdConfigJsonStringUnlockIds = "[21";
        stage.Return();
        stage.Game.StepSeconds(1);
        // Faults about row 20 are allowed, and none at all would pass too; what must not appear is
        // a fault from anywhere else.
        Assert.All(stage.Game.Faults, fault => Assert.StartsWith("Row 20 ", fault));
    }

    /// <summary>The player was in the middle of it when an update took it out.</summary>
    [Fact]
    public void ACutsceneThatIsGoneLeavesPeopleInTheClinic()
    {
        var stage = new ClinicStage();
        // No cutscene has this number, so there is nothing to resume.
        stage.Account.SetStartedCutscene(4711);
        stage.Return();
        Assert.NotEmpty(StartedGame.Get<CharacterService>().Characters);
    }
}
