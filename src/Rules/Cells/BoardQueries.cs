namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Questions about the board that hints, texts and tools ask. The rules themselves don't need them.</summary>
public static class BoardQueries
{
    public static IEnumerable<Piece> GetPieces(this Board board) =>
        board.Level.GetAllValidBubblePositions().Select(position => board[position]).OfType<Piece>();

    /// <summary>The pieces on the six cells around a cell.</summary>
    public static IEnumerable<Piece> GetNeighbors(this Board board, BubblePosition position) =>
        position.GetNeighbors().Select(neighbor => board[neighbor]).OfType<Piece>();

    public static Piece? GetLowestBubble(this Board board, int column) =>
        board.GetPieces().FirstOrDefault(piece => piece.Position.Column == column);

    /// <summary>The pieces of a column that lie lower than a cell, from the bottom up.</summary>
    public static IEnumerable<Piece> GetPiecesBelow(this Board board, BubblePosition position) =>
        board.GetPieces().Where(piece => piece.Position.Column == position.Column && piece.Position.Row < position.Row);

    /// <summary>Whether a generator stands on top of every column, so that nothing ever comes from above.</summary>
    public static bool IsSpecialGeneratorLevel(this Board board) => board.Level.GetAllValidBubblePositions()
        .GroupBy(cell => cell.Column)
        .All(column => board[column.Last()] is { Type: BubbleType.Generator });

    /// <summary>The colours of normal pieces and soap bubbles, in the order of the board.</summary>
    public static IEnumerable<BubbleColor> GetActiveColors(this Board board) =>
        board.GetPieces().Where(piece => piece.Type.IsPlain).Select(piece => piece.Color).Distinct();

    /// <summary>The powerups that one move of a piece between them would bring next to another.</summary>
    public static IEnumerable<Piece> GetPowerupsForMagicHandHighlight(this Board board)
    {
        var alone = board.GetPieces()
            .Where(piece => piece.Type.IsPowerup && !board.GetNeighbors(piece.Position).Any(neighbor => neighbor.Type.IsPowerup))
            .ToArray();
        return alone.Where(one => alone.Any(other => board.CanPowerupBeMovedToOtherPowuper(one, other)));
    }

    /// <summary>Whether a piece that can make way lies between two powerups.</summary>
    public static bool CanPowerupBeMovedToOtherPowuper(this Board board, Piece bubbleToMove, Piece bubbleToBeMovedTo) =>
        bubbleToMove.Position.DistanceTo(bubbleToBeMovedTo.Position) == 2
        && board.GetNeighbors(bubbleToMove.Position).Any(
            between => between.Position.DistanceTo(bubbleToBeMovedTo.Position) == 1 && MagicHand.CanMove(between));
}
