namespace Pelorin.Tweens.Utility;

/// <summary>Goes off at a fixed rate in real time. What it has missed it makes up for, once a frame.</summary>
public sealed class PeriodicTrigger : Component, IUpdating
{
    private double nextTrigger;

    public event Action? EvenTrigger;

    /// <summary>Seconds.</summary>
    public float Period { get; init; } = 1;

    /// <summary>Seconds after the full period.</summary>
    public float Offset { get; init; }

    public void Trigger()
    {
        EvenTrigger?.Invoke();
        nextTrigger += Period;
    }

    void IUpdating.Update()
    {
        if (Clock.RealNow > nextTrigger + Offset)
        {
            Trigger();
        }
    }
}
