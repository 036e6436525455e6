/*
 * Turns the clock hours of the signs into directions and follows them from cell to cell. Find
 * gives each belt cell its shape and the number of its belt, while FindSharpTurns picks out cells
 * that no curve fits. Both judge a turn by TurnOf, which compares a cell with the one that leads
 * into it.
 */
namespace Pelorin.LevelFiles;

/// <summary>Works out the belts from where each of them leads: what turns is a curve, what leads on belongs together.</summary>
internal sealed class BeltPaths(IReadOnlyDictionary<BubblePosition, CellSign> cells)
{
    /// <summary>
    /// 12 becomes 0, 2 becomes 1 and 10 becomes 5, so directions count clockwise from the top.
    /// </summary>
    private readonly Dictionary<BubblePosition, Direction> ways = cells
        .Where(cell => cell.Value.Hour > 0)
        .ToDictionary(cell => cell.Key, cell => (Direction)(cell.Value.Hour / 2 % 6));

    /// <summary>There is no belt that turns back on itself.</summary>
    public IEnumerable<BubblePosition> FindSharpTurns() => ways.Keys.Where(cell => TurnOf(cell) is > 1 and < 5);

    public Dictionary<BubblePosition, SpecialCellData> Find()
    {
        var belts = new Dictionary<BubblePosition, SpecialCellData>();
        var group = 0;
        // Cells that nothing leads into come first, because a belt entered in its middle would
        // fall into two groups. Rings have no such cell and are left for the end.
        foreach (var start in ways.Keys.OrderBy(cell => Before(cell) is null ? 0 : 1))
        {
            if (belts.ContainsKey(start))
            {
                continue;
            }

            group++;
            // Stops where the way leaves the belts or meets a cell that already has its group,
            // which also ends a ring.
            for (var cell = start; ways.ContainsKey(cell) && !belts.ContainsKey(cell); cell = ways[cell].From(cell))
            {
                belts[cell] = new(SpecialCellType.ConveyerBelt, (int)TypeOf(cell), group);
            }
        }

        return belts;
    }

    private BubblePosition? Before(BubblePosition cell) =>
        ways.Where(way => way.Value.From(way.Key) == cell).Select(way => (BubblePosition?)way.Key).FirstOrDefault();

    /// <summary>
    /// 0 is straight on, 1 a step clockwise, 5 a step the other way. From 2 o'clock to 12 it is (0
    /// - 1 + 6) % 6 = 5. A cell that nothing leads into counts as straight.
    /// </summary>
    private int TurnOf(BubblePosition cell) => Before(cell) is { } before ? (ways[cell] - ways[before] + 6) % 6 : 0;

    private ConveyorBeltType TypeOf(BubblePosition cell)
    {
        var target = (int)ways[cell];
        // A belt that comes in towards 2 and leads to 4 has turn 1 and target 2, so (2 + 4) % 6 =
        // 0 gives CurvedTop itself.
        return TurnOf(cell) switch
        {
            1 => ConveyorBeltType.CurvedTop + (target + 4) % 6,
            5 => ConveyorBeltType.CurvedTopCCW + (target + 2) % 6,
            _ => ConveyorBeltType.StraightTop + target,
        };
    }
}
