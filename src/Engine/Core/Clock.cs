namespace Vostrel.Engine;

/// <summary>The times of the running frame. They stay the same from its first callback to its last.</summary>
public sealed class Clock
{
    public const float LongestStep = 0.1f;

    private float timeScale = 1;
    private double sincePicture;

    /// <summary>0 stops the game, 1 is normal, 5 the most.</summary>
    public float TimeScale
    {
        get => timeScale;
        set => timeScale = Math.Clamp(value, 0, 5);
    }

    /// <summary>Seconds since the last frame: never more than a tenth, times the time scale.</summary>
    public float Delta { get; private set; }

    /// <summary>Seconds that really went by since the last frame, without the time in which the program was paused.</summary>
    public float RealDelta { get; private set; }

    /// <summary>Scaled seconds since the start.</summary>
    public double Now { get; private set; }

    /// <summary>Real seconds since the start.</summary>
    public double RealNow { get; private set; }

    /// <summary>Seconds in which somebody could see what is there: a standstill counts no more than a slow frame.</summary>
    public double SeenNow { get; private set; }

    public int Frame { get; private set; }

    /// <param name="seconds">Since the last frame.</param>
    /// <param name="isShown">Somebody sees what this frame brings, and what those before it did that were not shown.</param>
    internal void Advance(double seconds, bool isShown)
    {
        Frame++;
        RealDelta = (float)seconds;
        RealNow += seconds;
        sincePicture += seconds;
        if (isShown)
        {
            SeenNow += Math.Min(sincePicture, LongestStep);
            sincePicture = 0;
        }

        Delta = (float)Math.Min(seconds, LongestStep) * timeScale;
        Now += Delta;
    }
}
