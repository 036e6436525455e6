namespace Pelorin.BubbleMinigame.Rules;

/// <summary>The colours that new pieces may have. A level brings in more of them from refill to refill.</summary>
public sealed class UnlockedColors
{
    private readonly IReadOnlyList<BubbleColorTurn> allowed;
    private readonly List<BubbleColor> unlocked = [];
    private int turn;

    internal UnlockedColors(IReadOnlyList<BubbleColorTurn> allowed)
    {
        this.allowed = allowed;
        StartAgain();
    }

    public IReadOnlyList<BubbleColor> All => unlocked;

    internal BubbleColor Draw(BoardRandom random) => unlocked[random.Below(unlocked.Count)];

    /// <summary>Draws the colour of a piece that may have any.</summary>
    internal BubbleTypeWithColor Resolve(BubbleTypeWithColor piece, BoardRandom random) =>
        piece.Color == BubbleColor.Random ? piece with { Color = Draw(random) } : piece;

    /// <summary>Bought turns go back to the colours that the level began with.</summary>
    internal void StartAgain()
    {
        turn = 0;
        unlocked.Clear();
        Unlock();

        if (unlocked.Count == 0)
        {
            unlocked.Add(allowed[0].Color);
        }
    }

    internal void NextTurn()
    {
        turn++;
        Unlock();
    }

    private void Unlock()
    {
        for (var i = 0; i < allowed.Count; i++)
        {
            if (allowed[i].Turn <= turn && !unlocked.Contains(allowed[i].Color))
            {
                unlocked.Add(allowed[i].Color);
            }
        }
    }
}
