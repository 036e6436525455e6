/*
 * Lets the people of the clinic walk by themselves or sends them by hand, and checks where they
 * end up. The long test steps an hour of game time frame by frame and compares everybody with the
 * furniture and with each other. The others interrupt a walk, by a reset, by putting somebody
 * elsewhere or by leaving the clinic, and check that it still comes to a proper end. Walks go from
 * waypoint to waypoint, and OnStanding reports when somebody has come to a stop.
 */
using System.Numerics;

namespace Pelorin.Tests.Overworld;

/// <summary>A whole afternoon in a full clinic.</summary>
public class WanderingTests
{
    private const int Minutes = 60;
    /// <summary>
    /// At 0.1 seconds, an hour is 36,000 frames.
    /// </summary>
    private const double FrameSeconds = 0.1;

    /// <summary>Tiles that somebody may lean over the edge of a thing while he goes round its corner.</summary>
    private const float CornerCut = 0.1f;

    private readonly ClinicStage stage = new();

    [Fact]
    public void NobodyStandsInSomethingOrSomebody()
    {
        // Fixed, so that everybody takes the same walks in each run and a failure can be repeated.
        stage.Game.Runtime.Random.Seed(1);
        stage.Account.SetFinishedCutscenes([0, 23]);
        stage.Return();
        var people = StartedGame.Get<CharacterService>().Characters;
        // With hardly anybody there, the checks below would pass without showing anything.
        Assert.True(people.Count >= 10, $"Only {people.Count} people live in the clinic.");

        // Things without a footprint drop out in OfType. The rest are shrunk first, so a waypoint
        // just inside an edge doesn't make a bed of them.
        var furniture = RoomPlan.Current!.Objects.Select(thing => thing.Footprint)
            .Concat(RoomPlan.Current.Pictures.Select(picture => picture.Footprint))
            .OfType<Footprint>().Select(Shrink).Where(thing => !IsBed(thing)).ToList();
        var walked = people.ToDictionary(person => person, _ => 0f);
        for (var frame = 0; frame < Minutes * 60 / FrameSeconds; frame++)
        {
            // Positions are kept by index, so before[i] belongs to people[i] when the distance is
            // added up.
            var before = people.Select(person => person.Node.Position).ToList();
            stage.Host.Step(1, FrameSeconds);
            for (var i = 0; i < people.Count; i++)
            {
                var person = people[i];
                walked[person] += Ground.Distance(before[i], person.Node.Position);
                var tile = Tiles.FromWorld(person.Node.Position);
                // Holds for those who walk, too; only the cut corners are forgiven.
                Assert.DoesNotContain(furniture, thing => thing.Overlaps(Footprint.Of(tile)));
                // Looks at each pair once. People may pass through each other while either of them
                // moves, but two who stand need more than 1 between them.
                for (var other = 0; other < i && !person.PlayerIsMoving; other++)
                {
                    Assert.True(
                        people[other].PlayerIsMoving || Ground.Distance(people[other].Node.Position, person.Node.Position) > 1,
                        $"{person.CharacterId} and {people[other].CharacterId} stand at {tile}.");
                }
            }
        }

        Assert.All(
            walked.Where(entry => !entry.Key.IsStationary),
            entry => Assert.True(entry.Value > 100, $"{entry.Key.CharacterId} walked {entry.Value} in an hour."));
        Assert.Empty(stage.Game.Faults);
    }

    /// <summary>Of several tasks on offer, players may do any first.</summary>
    [Fact]
    public void NobodyLivesThereWhomThePlayerHasNotMet()
    {
        var people = StartedGame.Get<CharacterService>();
        foreach (var offer in StartedGame.Get<ConfigWrapper>().GetAllCutsceneConfigs().Select(row => row.UnlockIds))
        {
            foreach (var first in offer)
            {
                // What a player has seen who takes this task first: everything before it except
                // the other offers. With 4 and 5 on offer and 5 taken first, that is 0, 1, 2, 3
                // and 5.
                int[] seen = [.. Enumerable.Range(0, first).Except(offer), first];
                stage.Account.SetFinishedCutscenes([.. seen]);
                var areThere = false;
                // People load over several frames, and the callback tells when all are there.
                people.ResetAllCharacters(0, () => areThere = true);
                stage.Game.StepUntil(() => areThere);
                var met = seen.SelectMany(id => StartedGame.Get<TaskService>().GetOrCreateTask(id)!.GetCMDs()).Select(command => command.Character);
                // Whoever is visible must have had a command in one of the tasks seen.
                Assert.Empty(people.Characters.Where(person => person.Node.Active).Select(person => person.CharacterId).Except(met));
            }
        }
    }

    /// <summary>A cutscene may end while somebody is still on the way to the only place that is left for him.</summary>
    [Fact]
    public void WhoIsSentHomeOnTheWayStillArrives()
    {
        stage.Account.SetFinishedCutscenes([0, 23]);
        stage.Return();
        var people = StartedGame.Get<CharacterService>();
        var person = people.GetCharacterFromId(CharacterId.Doerte)!;
        var home = StartedGame.Get<PathService>().GetWaypointById(305)!;
        // Starts far enough away that one second of walking leaves her between two places.
        people.SetToWaypoint(person.CharacterId, StartedGame.Get<PathService>().GetWaypointById(409)!);
        Assert.True(people.MoveTo(person.CharacterId, home, speed: 1, fromCMD: true));
        stage.Game.StepSeconds(1);

        // Home is now the only place allowed, and the walk under way has already claimed it. The
        // reset must not take that claim for somebody else's.
        person.RestrictedWaypointIds = [home.Id];
        person.Reset();
        stage.Game.StepSeconds(60);
        // She has arrived, and the place is kept blocked for her.
        Assert.Equal((home.Position, true), (person.Node.Position, home.IsBlocked));
        Assert.Empty(stage.Game.Faults);
    }

    [Fact]
    public void WhoIsPutSomewhereOnTheWayStaysThere()
    {
        var people = StartedGame.Get<CharacterService>();
        var paths = StartedGame.Get<PathService>();
        var person = people.GetCharacterFromId(CharacterId.Dog)!;
        person.ResetForCutscene();
        people.SetToWaypoint(person.CharacterId, paths.GetWaypointById(409)!);
        Assert.True(people.MoveTo(person.CharacterId, paths.GetWaypointById(305)!, speed: 1, fromCMD: true));
        stage.Game.StepSeconds(1);

        people.SetToWaypoint(person.CharacterId, paths.GetWaypointById(104)!);
        // Time enough for a walk that wasn't stopped to pull the dog away from 104 again.
        stage.Game.StepSeconds(3);
        Assert.Equal(paths.GetWaypointById(104)!.Position, person.Node.Position);
    }

    [Fact]
    public void WhoComesWhenThePlayerHasLeftIsNotMissed()
    {
        var people = StartedGame.Get<CharacterService>();
        // The notary is asked for just before the scene goes, so he arrives when there is no
        // clinic left for him.
        StartedGame.Get<PelorinSceneService>().EventBeforeSceneChange += () => people.ManuallyLoadCharacter(CharacterId.Notary);
        stage.Return();
        Assert.Empty(stage.Game.Faults);
    }

    /// <summary>Outside of cutscenes nobody waits for another order when he is back.</summary>
    [Fact]
    public void WhoWasSentToAndFroLivesOn()
    {
        stage.Account.SetFinishedCutscenes([0, 23]);
        stage.Return();
        var people = StartedGame.Get<CharacterService>();
        var person = people.GetCharacterFromId(CharacterId.Doerte)!;
        var start = StartedGame.Get<PathService>().GetWaypointById(305)!;
        // Two steps away, by way of the first neighbour.
        var end = start.Neighbours[0].Neighbours.First(place => place != start);
        var arrivals = new List<Waypoint?>();
        // Notes where she stands at each stop; other people add nothing.
        people.OnStanding += id => arrivals.AddRange(id == person.CharacterId ? [person.CurrentWaypoint] : []);
        var visits = 0;
        var wasAtEnd = false;

        Assert.True(people.MovePingPong(person.CharacterId, start, end, loops: 2, speed: 4, fromCMD: false));
        stage.Game.StepUntil(() =>
        {
            var isAtEnd = Ground.Distance(person.Node.Position, end.Position) < 1;
            // Counts only the frame in which she comes near the end, not each one she spends
            // there.
            visits += isAtEnd && !wasAtEnd ? 1 : 0;
            wasAtEnd = isAtEnd;
            return arrivals.Count > 0;
        });
        // Two loops reach the end twice, and the first stop reported is the start: turning round
        // at the end doesn't count as standing.
        Assert.Equal((2, start, start.Position), (visits, arrivals[0], person.Node.Position));

        stage.Game.StepSeconds(60);
        // More stops within a minute mean that she has gone on by herself.
        Assert.True(arrivals.Count > 3, "She still waits.");
        Assert.Empty(stage.Game.Faults);
    }

    /// <summary>Animals may lie in it.</summary>
    private static bool IsBed(Footprint thing) =>
        RoomPlan.Current!.Waypoints.Any(waypoint => thing.Overlaps(Footprint.Of(Tiles.FromWorld(waypoint.Position))));

    /// <summary>
    /// Moves both corners inwards on both axes: from [1, 1] and [2, 2] to [1.1, 1.1] and [1.9,
    /// 1.9].
    /// </summary>
    private static Footprint Shrink(Footprint footprint) =>
        new(footprint.Back + new Vector2(CornerCut), footprint.Front - new Vector2(CornerCut));
}
