namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Bought turns clear all plain pieces away, so that a free refill gives the level a new start.</summary>
internal sealed class BoughtTurns(
    Board board, BoardEvents events, BoardRandom random, LevelState state, UnlockedColors colors, Refills refills, Removals removals)
{
    private readonly List<Piece> pieces = [];

    /// <summary>How often turns have been bought in this level.</summary>
    public int Count { get; private set; }

    public void Begin()
    {
        state.GameOver = false;
        refills.NextIsFree = true;
        colors.StartAgain();
        events.Begin(BoardStage.ClearBoard);
        events.Add(BoardEventKind.ClearingStarted, ++Count);

        board.CollectPieces(static _ => true, pieces);
        if (pieces.Count > 0)
        {
            ClearAround(pieces[random.Below(Math.Max(1, pieces.Count - 1))].Cell);
        }
    }

    private void ClearAround(int center)
    {
        foreach (var cell in Rings.Around(center))
        {
            events.Ring = Grid.Distance(center, cell);
            if (board[cell] is { Type: BubbleType.Normal } piece)
            {
                removals.Remove(piece, BubbleDisposeReasons.RefillBought);
            }
        }
    }
}
