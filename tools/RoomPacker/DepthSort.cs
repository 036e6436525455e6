namespace Pelorin.RoomPacker;

/// <summary>Finds an order in which things that stand in a room can be drawn, from the farthest to the nearest.</summary>
internal sealed class DepthSort
{
    private readonly List<Standing> left;

    public DepthSort(IEnumerable<Standing> things)
    {
        left = [.. things.OrderBy(thing => thing.Footprint.Front.X + thing.Footprint.Front.Y)];
        while (left.Find(IsFree) is { } next)
        {
            left.Remove(next);
            Orders[next.Thing] = (Orders.Count + 1) * DepthOrder.Step;
        }
    }

    public Dictionary<Thing, int> Orders { get; } = [];

    /// <summary>Things that lie behind each other in a circle.</summary>
    public IReadOnlyList<Standing> Unsorted => left;

    private bool IsFree(Standing thing) =>
        left.TrueForAll(other => other == thing || other.Footprint.CompareDepth(thing.Footprint) >= 0);
}
