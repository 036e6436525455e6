namespace Pelorin.Tweens.Utility;

/// <summary>Passes on the signals of the nearest sync points above it, a little later. So a row moves like a wave.</summary>
public sealed class SyncPointDelay : SyncPoint, IUpdating
{
    private readonly Queue<double> arrivals = [];
    private List<SyncPoint> parents = [];

    /// <summary>Seconds.</summary>
    public float Delay { get; init; } = 0.1f;

    protected override void Activated()
    {
        parents = Node.Parent?.GetInAncestors<SyncPoint>()?.Node.GetAll<SyncPoint>() ?? [];
        parents.ForEach(parent => parent.EventSync += OnParentSync);
    }

    protected override void Deactivated() => parents.ForEach(parent => parent.EventSync -= OnParentSync);

    void IUpdating.Update()
    {
        if (arrivals.TryPeek(out var arrival) && Clock.RealNow > arrival + Delay)
        {
            arrivals.Dequeue();
            TriggerSync();
        }
    }

    private void OnParentSync() => arrivals.Enqueue(Clock.RealNow);
}
