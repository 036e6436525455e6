/*
 * Keeps track of which cells have carpet and lays more of it. The level's own carpet cells are
 * marked at the start; after that every change goes through Lay, which also raises the event and
 * informs the objectives. SpreadUnder does this for a whole group, provided one of its plain
 * pieces already stands on carpet.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Carpet that the player spreads: a group that touches it lays carpet under all of its pieces.</summary>
public sealed class Carpets
{
    private readonly bool[] laid = new bool[Grid.Size];
    private readonly LevelLayout level;
    private readonly BoardEvents events;
    private readonly LevelObjectives objectives;

    internal Carpets(LevelLayout level, BoardEvents events, LevelObjectives objectives)
    {
        this.level = level;
        this.events = events;
        this.objectives = objectives;
        foreach (var cell in level.Cells)
        {
            laid[cell] = level.SpecialCell(cell).Type == SpecialCellType.Carpet;
        }
    }

    public bool HasActiveCarpetCellAtPosition(BubblePosition position) => Grid.Contains(position) && laid[Grid.CellAt(position)];

    internal bool IsLaid(int cell) => laid[cell];

    /// <summary>Lays carpet under a group that touches some, from its first piece outwards.</summary>
    internal void SpreadUnder(List<Piece> group)
    {
        // An empty group touches nothing, so group[0] below always exists.
        if (!level.HasCarpet || !Touches(group))
        {
            return;
        }

        foreach (var piece in group)
        {
            // HitsLeft is read as it stands now, so calling this before or after the group is hit
            // changes which blockers get carpet: with 2 left none is laid, with 1 it is.
            var staysChained = piece is { Type: BubbleType.Blocker, HitsLeft: >= 2 };
            if (staysChained)
            {
                continue;
            }

            events.Ring = Grid.Distance(group[0].Cell, piece.Cell);
            Lay(piece.Cell);
        }

        // Otherwise later events would carry the last piece's ring.
        events.Ring = 0;
    }

    internal void Lay(int cell)
    {
        // Cells already covered are skipped, so each one is announced and counted towards the
        // objectives once.
        if (!level.HasCarpet || !level.IsCell(cell) || laid[cell])
        {
            return;
        }

        laid[cell] = true;
        events.AddAt(BoardEventKind.CarpetLaid, cell);
        objectives.CarpetLaid(Grid.PositionOf(cell));
    }

    private bool Touches(List<Piece> group)
    {
        foreach (var piece in group)
        {
            if (piece.Type.IsPlain && laid[piece.Cell])
            {
                return true;
            }
        }

        return false;
    }
}
