namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Flowers that a first hit opens and a second one picks, unless another group pops in between.</summary>
internal sealed class ClosedFlowers(Board board, BoardEvents events)
{
    public void CloseAllBut(List<Piece> group)
    {
        if (board.Count(BubbleType.ClosedFlower) == 0)
        {
            return;
        }

        foreach (var cell in board.Level.Cells)
        {
            if (board[cell] is not { Type: BubbleType.ClosedFlower, IsOpen: true } flower || group.Contains(flower))
            {
                continue;
            }

            flower.IsOpen = false;
            events.Add(BoardEventKind.FlowerClosed, flower);
        }
    }
}
