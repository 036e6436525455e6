namespace Pelorin.RoomPacker.Files;

/// <summary>Anything that has a place in a room. Places and sizes are in tiles.</summary>
internal abstract class Thing
{
    /// <summary>Its back corner, or the point at which it hangs.</summary>
    public float[] At { get; init; } = [];

    /// <summary>The floor that it takes up: towards the lower right, towards the lower left.</summary>
    public float[] Size { get; init; } = [0, 0];

    /// <summary>Above the floor.</summary>
    public float Height { get; init; }

    public RoomLayer Layer { get; init; } = RoomLayer.Standing;

    public Footprint Footprint => new(Corner, Corner + Extent);

    public Vector2 Position => Tiles.ToWorld(Corner + Extent / 2, Height);

    private Vector2 Corner => new(At[0], At[1]);

    private Vector2 Extent => new(Size[0], Size[1]);
}
