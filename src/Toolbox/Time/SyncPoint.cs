namespace Pelorin.Tweens.Utility;

/// <summary>Gives a signal that others move to.</summary>
public class SyncPoint : Component
{
    public event Action? EventSync;

    public void TriggerSync() => EventSync?.Invoke();
}
