namespace Pelorin.RoomPacker;

/// <summary>Something that takes up floor, people can't walk through and that is sorted by depth.</summary>
internal sealed record Standing(Thing Thing, string Name, Func<string, Fault> Fault)
{
    public Footprint Footprint => Thing.Footprint;
}
