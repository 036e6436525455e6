namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Bones sink with the other pieces and are collected once they lie at the bottom of their column.</summary>
internal sealed class Bones(Board board, BoardEvents events, Removals removals)
{
    public bool IsAnyAtTheBottom()
    {
        if (board.Count(BubbleType.Bone) == 0)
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

    private Piece? AtTheBottom(int column) =>
        board.Level.Column(column) is [var lowest, ..] && board[lowest] is { Type: BubbleType.Bone } bone ? bone : null;
}
