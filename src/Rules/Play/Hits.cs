namespace Pelorin.BubbleMinigame.Rules;

/// <summary>What a hit does to a piece: most go at once, obstacles follow rules of their own.</summary>
internal sealed class Hits(Board board, BoardEvents events, LevelScore score, Removals removals, FlowerShelves shelves)
{
    public void Hit(Piece piece, BubbleDisposeReasons reason)
    {
        // Another piece may have taken it along, or its place.
        if (board[piece.Cell] != piece)
        {
            return;
        }

        if (Scores(piece, reason))
        {
            score.AddPiece(piece);
        }

        var isHammered = reason == BubbleDisposeReasons.GotHammered;
        if (piece.Type == BubbleType.FlowerPot)
        {
            if (isHammered)
            {
                shelves.Hammer(piece);
            }
            else
            {
                shelves.Hit(piece);
            }
        }
        else if (piece is { Type: BubbleType.ClosedFlower, IsOpen: false } && !isHammered)
        {
            piece.IsOpen = true;
            events.Add(BoardEventKind.FlowerOpened, piece);
        }
        else if (piece.HitsLeft > 1 && !isHammered)
        {
            piece.HitsLeft--;
            events.Add(BoardEventKind.Hit, piece, piece.HitsLeft);
        }
        else
        {
            removals.Remove(piece, reason);
        }
    }

    /// <summary>The pieces of a tapped group have been scored together.</summary>
    private static bool Scores(Piece piece, BubbleDisposeReasons reason) => reason switch
    {
        BubbleDisposeReasons.Dynamite or BubbleDisposeReasons.GotHammered => piece.Type == BubbleType.Normal,
        BubbleDisposeReasons.ColorBang or BubbleDisposeReasons.ColorBangCombination => piece.Type.IsPlain,
        _ => false,
    };
}
