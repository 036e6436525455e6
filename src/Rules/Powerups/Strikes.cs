namespace Pelorin.BubbleMinigame.Rules;

/// <summary>What a blast does to the pieces that it reaches, and the powerups among them that go off next.</summary>
internal sealed class Strikes(Board board, BoardEvents events, Hits hits, Carpets carpets)
{
    private readonly List<Piece> triggered = [];

    public void Trigger(Piece powerup) => triggered.Add(powerup);

    /// <summary>Hands over the powerups hit since the last time, in order.</summary>
    public void TakeTriggered(List<Piece> wave)
    {
        wave.Clear();
        wave.AddRange(triggered);
        triggered.Clear();
    }

    public void Strike(Piece piece, BubbleDisposeReasons reason)
    {
        if (piece.Type.IsPowerup)
        {
            Trigger(piece);
        }
        else if (!piece.Type.IsBlastProof)
        {
            hits.Hit(piece, reason);
        }
    }

    public void LayCarpet(int cell)
    {
        if (board[cell] is not { Type: BubbleType.Generator })
        {
            carpets.Lay(cell);
        }
    }

    /// <summary>Lays carpet on all cells up to a distance.</summary>
    public void LayCarpet(int center, int radius)
    {
        foreach (var cell in Rings.Around(center))
        {
            events.Ring = Grid.Distance(center, cell);
            if (events.Ring > radius)
            {
                break;
            }

            LayCarpet(cell);
        }

        events.Ring = 0;
    }

    /// <summary>Tells of the colours that a blast has cleared from the board.</summary>
    public void TellOfVanishedColors(int colorsBefore)
    {
        var vanished = colorsBefore & ~board.ActiveColors;
        for (var color = BubbleColor.Pink; color <= BubbleColor.Red; color++)
        {
            if ((vanished & 1 << (int)color) != 0)
            {
                events.Add(BoardEventKind.ColorVanished, (int)color);
            }
        }
    }
}
