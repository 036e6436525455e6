namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Fills the board, at the start with what the level says and later from above with plain pieces.</summary>
internal sealed class Refills(Board board, BoardEvents events, BoardRandom random, UnlockedColors colors)
{
    /// <summary>The turns so far. Each makes every piece worth more.</summary>
    public int Count { get; private set; }

    /// <summary>The first refill after bought turns is part of what was bought.</summary>
    public bool NextIsFree { get; set; }

    public void FillForTheFirstTime()
    {
        events.Begin(BoardStage.FirstFill);
        foreach (var cell in board.Level.Cells)
        {
            var start = board.Level.StartPiece(cell);
            if (start.Type != BubbleType.Nothing)
            {
                Spawn(start, cell);
            }
        }
    }

    public void Refill()
    {
        events.Begin(BoardStage.Refill);
        var wasBought = NextIsFree;
        if (!wasBought)
        {
            Count++;
            events.Add(BoardEventKind.RefillCounted, Count);
            colors.NextTurn();
        }

        NextIsFree = false;
        for (var column = 0; column < Grid.Columns; column++)
        {
            if (wasBought)
            {
                FillWhole(board.Level.Column(column));
            }
            else
            {
                FillFromAbove(board.Level.Column(column));
            }
        }
    }

    /// <summary>Also below soap that hangs at the top: who has paid for turns must have something to pop.</summary>
    private void FillWhole(ReadOnlySpan<short> cells)
    {
        foreach (var cell in cells)
        {
            if (board[cell] is null)
            {
                Spawn(new(BubbleColor.Random, BubbleType.Normal), cell);
            }
        }
    }

    private void FillFromAbove(ReadOnlySpan<short> cells)
    {
        var highest = cells.Length - 1;
        while (highest >= 0 && board[cells[highest]] is null)
        {
            highest--;
        }

        foreach (var cell in cells[(highest + 1)..])
        {
            Spawn(new(BubbleColor.Random, BubbleType.Normal), cell);
        }
    }

    private void Spawn(BubbleTypeWithColor identity, int cell) =>
        events.Add(BoardEventKind.Spawned, board.Add(colors.Resolve(identity, random), cell));
}
