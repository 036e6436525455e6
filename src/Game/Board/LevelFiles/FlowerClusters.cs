/*
 * Gives each group of touching flower pots a shelf with a number of its own. Find looks for a pot
 * that has no shelf yet, and Spread carries a new shelf from there to each pot it can reach
 * through neighbours.
 */
namespace Pelorin.LevelFiles;

/// <summary>Flower pots that touch stand on one shelf.</summary>
internal static class FlowerClusters
{
    public static Dictionary<BubblePosition, SpecialCellData> Find(IReadOnlyDictionary<BubblePosition, CellSign> cells)
    {
        var shelves = new Dictionary<BubblePosition, SpecialCellData>();
        var cluster = 0;
        foreach (var (cell, _) in cells.Where(IsPot))
        {
            if (shelves.ContainsKey(cell))
            {
                continue;
            }

            // Clusters count from 0, and the number becomes the Id of the shelf.
            Spread(cell, new(SpecialCellType.FlowerShelf, cluster++, 0));
        }

        return shelves;

        void Spread(BubblePosition cell, SpecialCellData shelf)
        {
            // TryAdd also marks the cell as visited. It has to happen before the neighbours are
            // tried, or two pots would call each other without end. Neighbours off the map fail at
            // TryGetValue.
            if (!cells.TryGetValue(cell, out var sign) || !IsPot(new(cell, sign)) || !shelves.TryAdd(cell, shelf))
            {
                return;
            }

            foreach (var neighbor in cell.GetNeighbors())
            {
                Spread(neighbor, shelf);
            }
        }
    }

    private static bool IsPot(KeyValuePair<BubblePosition, CellSign> cell) => cell.Value.Piece.Type == BubbleType.FlowerPot;
}
