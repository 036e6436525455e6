/*
 * Scores pieces by how far popping them serves the unfinished objectives. LookAt must run before
 * each choice, because it gathers the open objectives and keeps the game that the other methods
 * read. Of rates a group as a whole and Around the surroundings of a powerup; both add up the
 * worth of single pieces. Scores have no unit and only serve to compare taps.
 */
namespace Pelorin.LevelLab.Players;

/// <summary>How much a piece that pops brings a player closer to the goals that are still open.</summary>
internal sealed class Wishes(BoardView board)
{
    private readonly List<ObjectiveProgress> open = [];
    private LevelPlay play = null!;
    private bool wantsCarpet;
    private bool wantsPoints;

    public void LookAt(LevelPlay current)
    {
        play = current;
        open.Clear();
        wantsCarpet = false;
        wantsPoints = false;
        foreach (var objective in play.Objectives.All)
        {
            if (objective.IsFinished)
            {
                continue;
            }

            open.Add(objective);
            wantsCarpet |= objective.Type == ObjectiveType.Carpet;
            wantsPoints |= objective.Type == ObjectiveType.Highscore;
        }
    }

    /// <summary>What a popped group is worth.</summary>
    public int Of(List<Piece> group)
    {
        var worth = 0;
        var touchesCarpet = false;
        foreach (var piece in group)
        {
            worth += Of(piece);
            // Only a plain piece on carpet makes the group count as touching it.
            touchesCarpet |= piece.Type.IsPlain && play.Carpets.HasActiveCarpetCellAtPosition(piece.Position);
        }

        if (!wantsCarpet || !touchesCarpet)
        {
            return worth;
        }

        foreach (var piece in group)
        {
            // Members that aren't on carpet yet earn a point each: a group of 5 with 2 on carpet
            // gains 3.
            worth += play.Carpets.HasActiveCarpetCellAtPosition(piece.Position) ? 0 : 1;
        }

        return worth;
    }

    /// <summary>What it is worth to pop everything around a piece.</summary>
    public int Around(Piece center)
    {
        var worth = 0;
        foreach (var neighbor in board.Neighbors[board.NumberOf(center.Position)])
        {
            if (play.Board[board.Cells[neighbor]] is { } piece)
            {
                // Fixed pieces earn one extra, whatever the goals are.
                worth += Of(piece) + (piece.Type.IsFixed ? 1 : 0);
            }
        }

        return worth;
    }

    private int Of(Piece piece)
    {
        // While a score goal is open, a piece on x5 adds 4 and one on an ordinary cell adds 0.
        var worth = (piece.IsKeyBubble ? 6 : 0) + (wantsPoints ? FactorUnder(piece) - 1 : 0);
        foreach (var objective in open)
        {
            // The order of the cases matters. Bones, flower pots and soap bubbles are judged by
            // where the piece lies, before the count and the match are looked at. Other goals pay
            // only if some are still to be collected and the piece is of the wanted kind: 1 for
            // normal bubbles, 4 for the rest.
            worth += objective.Piece.Type switch
            {
                BubbleType.Bone => IsUnderBone(piece) ? 3 : 0,
                BubbleType.FlowerPot => IsBeside(piece, BubbleType.FlowerPot) ? 4 : 0,
                BubbleType.SoapBubble => piece.Type == BubbleType.SoapBubble || IsBeside(piece, BubbleType.SoapBubble) ? 4 : 0,
                _ when objective.CurrentCount <= 0 || !Matches(objective.Piece, piece.Identity) => 0,
                BubbleType.Normal => 1,
                _ => 4,
            };
        }

        return worth;
    }

    /// <summary>A piece on x5 scores as much as five others.</summary>
    private int FactorUnder(Piece piece) =>
        play.Board.Level.SpecialCell(Grid.CellAt(piece.Position)) is { Type: SpecialCellType.Multiplicator, Id: var factor } ? factor : 1;

    /// <summary>
    /// Random as the wanted colour accepts any colour.
    /// </summary>
    private static bool Matches(BubbleTypeWithColor wanted, BubbleTypeWithColor piece) =>
        wanted.Type == piece.Type && (wanted.Color == BubbleColor.Random || wanted.Color == piece.Color);

    private bool IsUnderBone(Piece piece)
    {
        // Climbs the column until the first cell without a piece, so a bone above a gap doesn't
        // count.
        for (var row = piece.Position.Row + 1; play.Board[new BubblePosition(piece.Position.Column, row)] is { } above; row++)
        {
            if (above.Type == BubbleType.Bone)
            {
                return true;
            }
        }

        return false;
    }

    private bool IsBeside(Piece piece, BubbleType type)
    {
        foreach (var neighbor in board.Neighbors[board.NumberOf(piece.Position)])
        {
            if (play.Board[board.Cells[neighbor]]?.Type == type)
            {
                return true;
            }
        }

        return false;
    }
}
