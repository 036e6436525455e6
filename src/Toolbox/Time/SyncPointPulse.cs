namespace Pelorin.Tweens.Utility;

/// <summary>Beats time, in the game's own time, from the first frame on.</summary>
public sealed class SyncPointPulse : SyncPoint, IUpdating
{
    private float secondsLeft;

    /// <summary>Seconds.</summary>
    public float Period { get; init; } = 10;

    void IUpdating.Update()
    {
        secondsLeft -= Clock.Delta;
        if (secondsLeft < 0)
        {
            secondsLeft += Period;
            TriggerSync();
        }
    }
}
