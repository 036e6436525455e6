/*
 * Follows the arrows of the map from cell to cell and gives every belt cell its shape and the
 * number of its belt. Find walks each belt once, while Before and TypeOf look one cell back to see
 * whether it turns. The map's cells must be complete when this is created, because the ways are
 * taken from them at once.
 */
namespace Pelorin.LevelPacker;

/// <summary>Works out the belts from where each of them leads: what turns is a curve, what leads on belongs together.</summary>
internal sealed class BeltPaths(LevelMap map)
{
    private readonly Dictionary<BubblePosition, Direction> ways = map.Cells
        .Where(cell => cell.Value.Hour > 0)
        .ToDictionary(cell => cell.Key, cell => (Direction)(cell.Value.Hour / 2 % 6));

    public Dictionary<BubblePosition, SpecialCellData> Find()
    {
        var belts = new Dictionary<BubblePosition, SpecialCellData>();
        var group = 0;
        // Cells that nothing leads to come first, so that a belt is walked from its beginning and
        // gets one group. What is left after them are rings, which may start anywhere.
        foreach (var start in ways.Keys.OrderBy(cell => Before(cell) is null ? 0 : 1))
        {
            if (belts.ContainsKey(start))
            {
                continue;
            }

            group++;
            for (var cell = start; ways.ContainsKey(cell) && !belts.ContainsKey(cell); cell = ways[cell].From(cell))
            {
                belts[cell] = new(SpecialCellType.ConveyerBelt, (int)TypeOf(cell), group);
            }
        }

        return belts;
    }

    private BubblePosition? Before(BubblePosition cell) =>
        ways.Where(way => way.Value.From(way.Key) == cell).Select(way => (BubblePosition?)way.Key).FirstOrDefault();

    private ConveyorBeltType TypeOf(BubblePosition cell)
    {
        var target = ways[cell];
        // Adding 6 keeps the difference from being negative: from hour 12 (0) to hour 10 (5) is 5,
        // from hour 10 to hour 12 is 1.
        var turn = Before(cell) is { } before ? (target - ways[before] + 6) % 6 : 0;
        return turn switch
        {
            0 => ConveyorBeltType.StraightTop + (int)target,
            1 => ConveyorBeltType.CurvedTop + ((int)target + 4) % 6,
            5 => ConveyorBeltType.CurvedTopCCW + ((int)target + 2) % 6,
            _ => throw map.Fault(cell, "A belt turns by one neighbour at most."),
        };
    }
}
