/*
 * Places a numbered point, written in tiles with a height, in the world.
 */
namespace Pelorin.RoomPacker.Files;

internal sealed class PointEntry
{
    public int Id { get; init; }

    public float[] At { get; init; } = [];

    public float Height { get; init; }

    public Vector2 Position => Tiles.ToWorld(new(At[0], At[1]), Height);
}
