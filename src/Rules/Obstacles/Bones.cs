namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Bones sink with the other pieces and are collected once they lie at the bottom of their column.</summary>
internal sealed class Bones(Board board, BoardEvents events, Removals removals)
{
    /// <summary>As many bones as a column can hold. A generator may make new ones for ever, and the rest of the level has to go on.</summary>
    private const int MostRounds = Grid.HighestRow - Grid.LowestRow + 1;

    private int rounds;

    public bool IsAnyAtTheBottom()
    {
        if (board.Count(BubbleType.Bone) == 0 || rounds == MostRounds)
        {
            return false;
        }

        for (var column = 0; column < Grid.Columns; column++)
        {
            if (AtTheBottom(column) is not null)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Collects all bones that lie at the bottom. Answers whether there were any.</summary>
    public bool Collect()
    {
        if (!IsAnyAtTheBottom())
        {
            return false;
        }

        rounds++;
        events.Begin(BoardStage.CollectBones);
        for (var column = 0; column < Grid.Columns; column++)
        {
            if (AtTheBottom(column) is { } bone)
            {
                removals.Remove(bone, BubbleDisposeReasons.StandardDispose);
            }
        }

        return true;
    }

    /// <summary>The rest of the level has had its turn: as many may follow.</summary>
    public void BeginAnew() => rounds = 0;

    private Piece? AtTheBottom(int column) =>
        board.Level.Column(column) is [var lowest, ..] && board[lowest] is { Type: BubbleType.Bone } bone ? bone : null;
}
