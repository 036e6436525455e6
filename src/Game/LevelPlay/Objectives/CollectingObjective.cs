namespace Pelorin.BubbleMinigame;

/// <summary>So many pieces, icons or carpets to collect.</summary>
public sealed class CollectingObjective(ObjectiveProgress progress) : BaseObjective(progress)
{
    private int collected;

    public int MaxCount { get; private set; } = progress.CurrentCount;

    public int CurrentCount => Math.Max(0, MaxCount - collected);

    /// <summary>One more sets off for the counter.</summary>
    public void Collect() => collected++;

    /// <summary>One of them has arrived.</summary>
    public void ShowCount() => TellOfCount(CurrentCount);

    internal bool Wants(BubbleTypeWithColor piece) => Progress.Wants(piece);

    /// <summary>There may be more or less to clear than before.</summary>
    internal void RecountSoap(int onBoard)
    {
        if (MaxCount != onBoard + collected)
        {
            MaxCount = onBoard + collected;
            ShowCount();
        }
    }
}
