namespace Pelorin.RoomPacker.Files;

internal sealed class WaypointEntry
{
    public int Id { get; init; }

    public float[] At { get; init; } = [];

    /// <summary>Neighbours; it is enough to name them at one of both ends.</summary>
    public int[] To { get; init; } = [];

    public bool CutscenesOnly { get; init; }

    /// <summary>The thing that somebody lies on there, such as a bed.</summary>
    public string? On { get; init; }

    public Vector2 Place => new(At[0], At[1]);
}
