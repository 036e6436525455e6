namespace Pelorin.Manager;

/// <summary>
/// Tells every second how much time is left, and once that none is. It looks at the clock, so that time counts too in which
/// the game stood still.
/// </summary>
public sealed class Countdown : Component, IUpdating
{
    private DateTime end;
    private long shownSecond;

    public event Action<TimeSpan>? Ticked;

    public event Action? Ended;

    public bool IsRunning { get; private set; }

    /// <summary>Tells at once for the first time.</summary>
    public void RunUntil(DateTime moment)
    {
        (end, shownSecond, IsRunning) = (moment, long.MinValue, true);
        Update();
    }

    public void Stop() => IsRunning = false;

    public void Update()
    {
        if (!IsRunning)
        {
            return;
        }

        var second = Math.Max(0, (long)Math.Ceiling((end - ServiceManager.GetService<TimeService>().UtcNow).TotalSeconds));
        if (second == shownSecond)
        {
            return;
        }

        shownSecond = second;
        Ticked?.Invoke(TimeSpan.FromSeconds(second));
        if (second == 0 && IsRunning)
        {
            Stop();
            Ended?.Invoke();
        }
    }
}
