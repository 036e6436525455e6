namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Soap spreads once after every tapped group: one bubble, any that can, takes over a normal piece beside it.</summary>
internal sealed class SoapBubbles(Board board, BoardEvents events, BoardRandom random, Swaps swaps)
{
    private readonly List<Piece> soap = [];
    private readonly List<Piece> neighbors = [];
    private bool isDue;

    public void GroupPopped() => isDue = board.Level.HasSoapAtStart;

    /// <summary>Frees the pieces inside the soap that a popping group touches. Soap of the group's own colour pops with it.</summary>
    public void WashOffBeside(List<Piece> group, BubbleColor color)
    {
        if (board.Count(BubbleType.SoapBubble) == 0)
        {
            return;
        }

        foreach (var piece in group)
        {
            if (piece.Type != BubbleType.Normal)
            {
                continue;
            }

            events.Ring = Grid.Distance(group[0].Cell, piece.Cell);
            foreach (var step in Grid.Neighbors)
            {
                if (board[piece.Cell + step] is { Type: BubbleType.SoapBubble } neighbor && neighbor.Color != color)
                {
                    swaps.WashOff(neighbor);
                }
            }
        }
    }

    /// <summary>Spreads if it is time to. Answers whether it was.</summary>
    public bool Spread()
    {
        if (!isDue)
        {
            return false;
        }

        isDue = false;
        board.CollectPieces(static piece => piece.Type == BubbleType.SoapBubble, soap);
        random.Shuffle(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(soap));
        foreach (var bubble in soap)
        {
            FindNeighbors(bubble);
            if (neighbors.Count == 0)
            {
                continue;
            }

            var taken = neighbors[random.Below(neighbors.Count)];
            events.Begin(BoardStage.SpreadSoap);
            events.Moved(BoardEventKind.SoapSpread, taken, bubble.Cell);
            swaps.CoverInSoap(taken);
            return true;
        }

        return false;
    }

    private void FindNeighbors(Piece bubble)
    {
        neighbors.Clear();
        foreach (var step in Grid.Neighbors)
        {
            if (board[bubble.Cell + step] is { Type: BubbleType.Normal } neighbor)
            {
                neighbors.Add(neighbor);
            }
        }
    }
}
