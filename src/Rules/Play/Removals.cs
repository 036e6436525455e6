namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Takes pieces off the board, with all that this sets off: objectives count, keys fly, won boards pay coins.</summary>
internal sealed class Removals(Board board, BoardEvents events, LevelState state, LevelObjectives objectives, Padlocks padlocks)
{
    public void Remove(Piece piece, BubbleDisposeReasons reason)
    {
        Take(piece, reason);
        objectives.Removed(piece, reason);

        if (state.GameHasBeenWon && Pays(reason))
        {
            events.Add(BoardEventKind.CoinEarned, piece);
        }
    }

    /// <summary>Clears a cell for the powerup that a group leaves there. The piece pops with its group, but nobody counts it.</summary>
    public void MakeRoom(Piece piece)
    {
        Take(piece, BubbleDisposeReasons.ConnectionDestroyed);
        if (piece.Type == BubbleType.SoapBubble)
        {
            objectives.RecountSoap();
        }
    }

    private static bool Pays(BubbleDisposeReasons reason) =>
        reason is BubbleDisposeReasons.ConnectionDestroyed or BubbleDisposeReasons.Dynamite
            or BubbleDisposeReasons.ColorBang or BubbleDisposeReasons.ColorBangCombination;

    private void Take(Piece piece, BubbleDisposeReasons reason)
    {
        board.Remove(piece);
        events.Removed(piece, reason);
        padlocks.ReleaseKey(piece);
    }
}
