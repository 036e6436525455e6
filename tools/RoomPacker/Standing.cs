namespace Pelorin.RoomPacker;

/// <summary>Something that takes up floor, people can't walk through and that is sorted by depth.</summary>
internal sealed record Standing(Thing Thing, string Name, Func<string, Fault> Fault)
{
    public Footprint Footprint => Thing.Footprint;

    public bool IsInTheWayOf(Standing other) => Footprint.Overlaps(other.Footprint) && !IsGoneWith(other) && !other.IsGoneWith(this);

    private bool IsGoneWith(Standing other) => Thing is ObjectEntry rubbish && other.Thing is ObjectEntry successor && successor.Replaces(rubbish);
}
