/*
 * Reads the belts from the level once, in the constructor, and gathers those with the same ExtraId
 * into a BeltGroup. Move then opens the MoveBelts stage and lets the groups shift their pieces one
 * after another on the shared board.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>After every tapped group the belts carry what stands on them one cell further.</summary>
internal sealed class ConveyorBelts
{
    private readonly Board board;
    private readonly BoardEvents events;
    private readonly BeltGroup[] groups;

    public ConveyorBelts(Board board, BoardEvents events)
    {
        this.board = board;
        this.events = events;
        // Cells and targets are read from the same group in the same order, so entry i of one
        // belongs to entry i of the other.
        groups = [.. BeltsOf(board.Level).GroupBy(belt => belt.Group)
            .Select(group => new BeltGroup(group.Key, [.. group.Select(belt => belt.Cell)], [.. group.Select(belt => belt.Target)]))];
    }

    public bool Exist => groups.Length > 0;

    public void Move()
    {
        events.Begin(BoardStage.MoveBelts);
        foreach (var group in groups)
        {
            group.Move(board, events);
        }
    }

    private static IEnumerable<(int Group, int Cell, int Target)> BeltsOf(LevelLayout level) =>
        from cell in level.Cells.ToArray()
        let belt = level.SpecialCell(cell)
        where belt.Type == SpecialCellType.ConveyerBelt
        select (belt.ExtraId, (int)cell, cell + Grid.Directions[(int)((ConveyorBeltType)belt.Id).Target()]);
}
