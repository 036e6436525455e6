namespace Pelorin.BubbleMinigame;

/// <summary>
/// Moves the pieces, and knows whether the board has come to rest. There is one list of all that are on their way, so
/// that nobody has to ask each piece.
/// </summary>
internal sealed class BoardMotion(Clock clock)
{
    private readonly List<Bubble> moving = [];
    private double busyUntil;

    /// <summary>No piece moves, and nothing else is going on that the next turn has to wait for.</summary>
    public bool IsAtRest => moving.Count == 0 && clock.Now >= busyUntil;

    public bool IsAnyBubbleMoving => moving.Count > 0;

    /// <summary>Something is being shown that moves no piece, such as a key in flight.</summary>
    public void KeepBusy(float seconds) => busyUntil = Math.Max(busyUntil, clock.Now + seconds);

    /// <summary>A piece that is on its way already stays in the list: it has just been sent elsewhere.</summary>
    public void Add(Bubble bubble)
    {
        if (!bubble.IsMoving)
        {
            moving.Add(bubble);
        }
    }

    public void Remove(Bubble bubble) => moving.Remove(bubble);

    public void Advance()
    {
        var kept = 0;
        for (var i = 0; i < moving.Count; i++)
        {
            if (moving[i].AdvanceMove(clock.Now))
            {
                moving[kept++] = moving[i];
            }
        }

        moving.RemoveRange(kept, moving.Count - kept);
    }
}
