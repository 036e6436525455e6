namespace Pelorin.Overworld;

/// <summary>
/// Rooms are measured in tiles from the back corner of the foyer: x to the lower right of the screen, y to the lower left,
/// heights up. This turns them into the flat picture that the camera sees.
/// </summary>
public static class Tiles
{
    private const float HalfWidth = 1.25f;
    private const float HalfHeight = 0.625f;
    private const float Height = 1.53125f;

    public static Vector2 ToWorld(Vector2 tile, float height = 0) =>
        new((tile.X - tile.Y) * HalfWidth, height * Height - (tile.X + tile.Y) * HalfHeight);

    /// <summary>The place on the floor that is seen at a point.</summary>
    public static Vector2 FromWorld(Vector2 world)
    {
        var (across, down) = (world.X / HalfWidth, -world.Y / HalfHeight);
        return new((down + across) / 2, (down - across) / 2);
    }
}
