/*
 * Draws a floor from its planned cells and tells whether a place in the world lies on it. Cells
 * and area are fixed from the start, while Tiles can be exchanged; each exchange sorts the cells
 * anew for Draw. Before the first one nothing is drawn, but Bounds and Covers already work, as
 * they need only the cells.
 */
namespace Pelorin.Overworld;

/// <summary>Many tiles of one floor.</summary>
public sealed class TileMap(IReadOnlyList<PlannedTile> cells) : Drawable
{
    /// <summary>Half of a tile, from its middle to its corners.</summary>
    private static readonly Vector2 HalfTile = new(1.25f, 0.625f);

    private readonly Rectangle area = FindArea(cells);

    private PlannedTile[] tiles = [];

    /// <summary>They take turns.</summary>
    public IReadOnlyList<Sprite> Tiles
    {
        get;
        set
        {
            // Those with the same picture are drawn together.
            field = value;
            // With 3 sprites, cells 4, 2 and 3 are drawn as 3, 4, 2, by their remainders 0, 1, 2.
            // No sprites would mean dividing by zero.
            tiles = value.Count == 0 ? [] : [.. cells.OrderBy(cell => cell.Number % value.Count)];
        }
    } = [];

    public override Rectangle Bounds => area.TransformedBounds(Node.ToWorld);

    protected override int Look => HashCode.Combine(base.Look, Tiles);

    public override void Draw(Painter painter)
    {
        foreach (var cell in tiles)
        {
            var sprite = Tiles[cell.Number % Tiles.Count];
            var size = sprite.Size / Sprite.UnitsPerWorldUnit;
            painter.Draw(sprite, new(cell.Position - sprite.Pivot * size, size), 1 / Sprite.UnitsPerWorldUnit, Node.ToWorld, ShownColor);
        }
    }

    public bool Covers(Vector2 world)
    {
        var point = Node.ToLocal(world);
        foreach (var cell in cells)
        {
            // A tile is a diamond: 0.625 to the side and 0.3125 up give 0.5 + 0.5 = 1, just on its
            // edge.
            var way = Vector2.Abs(point - cell.Position) / HalfTile;
            if (way.X + way.Y <= 1)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>
    /// Positions are middles, hence the half tile on each side. Aggregate would throw without
    /// cells.
    /// </summary>
    private static Rectangle FindArea(IReadOnlyList<PlannedTile> cells) => cells.Count == 0
        ? default
        : Rectangle.Between(
            cells.Select(cell => cell.Position).Aggregate(Vector2.Min) - HalfTile,
            cells.Select(cell => cell.Position).Aggregate(Vector2.Max) + HalfTile);
}
