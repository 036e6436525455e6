/*
 * Checks how the clinic's characters find their way: routes around blocked places, the choice of a
 * free place, and distances on the floor. The constructor joins six waypoints into a small net and
 * hands them to the path service. Tests then block or take some of them and compare the ids that
 * come back. The net is built anew for each case, so a block never reaches the next one.
 */
using System.Numerics;

namespace Pelorin.Tests.Overworld;

/// <summary>
/// The clinic's ways on a small scale: 1 leads to 4 past 2 or, longer, past 3; 5 is for cutscenes, and nothing leads to 6.
/// </summary>
public class PathTests
{
    private readonly HeadlessHost host = new();
    private readonly PathService paths = new();
    private readonly Dictionary<int, Waypoint> waypoints;

    public PathTests()
    {
        waypoints = new[]
        {
            Place(1, 0, 0), Place(2, 2, 0), Place(3, 2, -3), Place(4, 4, 0), Place(5, 6, 0, isForCutscenes: true), Place(6, 9, 0),
        }.ToDictionary(waypoint => waypoint.Id);
        Join(1, 2);
        Join(2, 4);
        Join(1, 3);
        Join(3, 4);
        Join(4, 5);
        // A link in one direction only: 6 knows 5, but 5 doesn't know 6. So a way leads from 6 to
        // 4, and none from 1 to 6.
        waypoints[6].Neighbours.Add(waypoints[5]);
        new Node("paths").Add(paths);
        paths.Waypoints = [.. waypoints.Values];
    }

    /// <summary>
    /// The start is not part of a way, so going from 1 to 1 gives an empty way and not null. Null
    /// means that there is none, as when the goal itself is blocked. A blocked 0 blocks nothing,
    /// and 5 may be walked through although it is for cutscenes.
    /// </summary>
    [Theory]
    [InlineData(1, 4, 0, "2 4")]
    [InlineData(1, 4, 2, "3 4")]
    [InlineData(1, 4, 4, null)]
    [InlineData(1, 5, 1, "2 4 5")]
    [InlineData(1, 1, 0, "")]
    [InlineData(1, 6, 0, null)]
    [InlineData(6, 4, 0, "5 4")]
    public void WaysLeadAroundThoseWhoStandForGood(int start, int end, int blocked, string? way)
    {
        waypoints.GetValueOrDefault(blocked)?.IsBlocked = true;
        var found = paths.GeneratePath(waypoints[start], waypoints[end]);
        Assert.Equal(way, found == null ? null : string.Join(' ', found.Waypoints.Select(waypoint => waypoint.Id)));
    }

    /// <summary>Of two equally long ways the one whose end is nearer is tried first, but never one that is farther.</summary>
    [Theory]
    [InlineData(10, 6, 9, 7, 0)]
    [InlineData(10, 6, 10, 5, 1)]
    [InlineData(10, 6, 10, 6, 0)]
    public void TriesTheMostPromisingWay(float cost, float rest, float otherCost, float otherRest, int best) =>
        Assert.Equal(best, PathSearch.FindBest([(cost, rest), (otherCost, otherRest)]));

    [Fact]
    public void OffersOnlyPlacesThatAreFree()
    {
        // With 200 draws it is very unlikely that one of the five free places never comes up. Only
        // 5 has to be missing.
        var offered = Enumerable.Range(0, 200).Select(_ => paths.GetRandomUnoccupiedAndNotCutsceneOnlyWaypoint()!.Id).ToHashSet();
        Assert.Equal([1, 2, 3, 4, 6], offered.Order());

        // Takes are counted: after two takes and one leave, place 2 is still occupied, and the
        // lines below rely on that.
        waypoints[2].Take();
        waypoints[2].Take();
        waypoints[2].Leave();
        Assert.Equal(waypoints[4], paths.GetRandomRestrictedWaypoint([2, 4], waypoints[2]));
        Assert.Equal(waypoints[4], paths.GetRandomRestrictedWaypoint([2, 4], waypoints[4]));
        Assert.Equal(3, paths.GetRandomUnoccupiedAndNotCutsceneOnlyNeighbour(waypoints[1])!.Id);
        // Places 1 and 4 are both 2 away from place 2. The answer has to be 4, so another way of
        // settling ties would show here.
        Assert.Equal(4, paths.GetClosestUnoccupiedAndNotCutsceneOnlyWaypoint(waypoints[2])!.Id);
        Assert.Null(paths.GetRandomUnoccupiedAndNotCutsceneOnlyNeighbour(null));
    }

    [Fact]
    public void FindsWhatIsNearest()
    {
        Assert.Equal(2, waypoints[1].GetNextWaypoint(waypoints[4])!.Id);
        Assert.Null(new Node("dead end").Add(new Waypoint { Id = 7 }).GetNextWaypoint(waypoints[4]));
        var way = paths.GeneratePath(waypoints[1], waypoints[5])!;
        // The way is 2, 4, 5, at x = 2, 4 and 6. From 4.9 it is 0.9 to place 4 and 1.1 to place 5.
        Assert.Equal(4, way.GetNearestWaypoint(new(4.9f, 0))!.Id);
        Assert.Null(paths.GeneratePath(waypoints[1], waypoints[1])!.GetNearestWaypoint(default));
    }

    /// <summary>Up and down the screen is twice as far as it looks.</summary>
    [Fact]
    public void MeasuresOnTheFloor()
    {
        Assert.Equal(6, paths.GetDistance(waypoints[2], waypoints[3]));
        // A step of 2 on the floor moves just 1 up or down the screen, since heights count double.
        Assert.Equal(new Vector2(2, -1), Ground.Step(new(2, 0), new(2, -3), 2));
        Assert.Equal(20, Ground.TurnBetween(350, 10));
        // Turns take the shorter side, so 350 to 10 is 20. An exact half turn comes out as -180,
        // not 180.
        Assert.Equal(-180, Ground.TurnBetween(10, 190));
    }

    private static Waypoint Place(int id, float x, float y, bool isForCutscenes = false) =>
        new Node($"{id}") { Position = new(x, y) }.Add(new Waypoint { Id = id, IsCutscenesOnly = isForCutscenes });

    private void Join(int one, int other)
    {
        waypoints[one].Neighbours.Add(waypoints[other]);
        waypoints[other].Neighbours.Add(waypoints[one]);
    }
}
