namespace Vostrel.Engine.Particles;

/// <summary>Knows when particles are due, also several within a long frame.</summary>
internal sealed class ParticleEmitter(ParticleSystem system)
{
    private const float ShortestRun = 0.01f;

    /// <summary>Fewer than these are single things, such as a flash or a ring.</summary>
    private const int SmallestCrowd = 5;

    private float time;
    private float owedForTime;
    private float owedForWay;

    public bool IsRunning { get; private set; }

    /// <summary>How much of the run is over, 0 to 1.</summary>
    public float Progress => time / Length;

    private float Length => Math.Max(ShortestRun, system.Duration);

    public void Start()
    {
        IsRunning = true;
        time = owedForTime = owedForWay = 0;
    }

    public void Stop() => IsRunning = false;

    /// <param name="seconds">The length of this frame.</param>
    /// <param name="way">How far the system has moved in it.</param>
    public void Advance(float seconds, float way)
    {
        if (IsRunning && system.Emits)
        {
            EmitAlongWay(seconds, way);
        }

        for (var left = seconds; IsRunning && left > 0;)
        {
            var step = Math.Min(left, Length - time);
            left -= step;
            if (system.Emits)
            {
                EmitBurst(system.Burst, step, left);
                EmitBurst(system.SecondBurst, step, left);
                EmitOverTime(step, left);
            }

            time += step;
            if (time >= Length)
            {
                time = 0;
                IsRunning = system.Loops;
            }
        }
    }

    /// <summary>A richer picture has larger crowds.</summary>
    public static int Multiply(int count) =>
        count < SmallestCrowd ? count : (int)(count * Runtime.Current.Platform.Quality.Current.Particles);

    private void EmitBurst(ParticleBurst burst, float step, float left)
    {
        if (burst.Seconds < time || burst.Seconds >= time + step)
        {
            return;
        }

        var whole = (int)burst.Count;
        var count = Multiply(whole + (system.Random.Chance(burst.Count - whole) ? 1 : 0));
        for (var i = 0; i < count; i++)
        {
            system.Spawn(left + time + step - burst.Seconds);
        }
    }

    private void EmitOverTime(float step, float left)
    {
        for (owedForTime += step * system.RatePerSecond; owedForTime >= 1;)
        {
            owedForTime--;
            system.Spawn(left + owedForTime / system.RatePerSecond);
        }
    }

    private void EmitAlongWay(float seconds, float way)
    {
        var due = way * system.RatePerUnit;
        for (owedForWay += due; owedForWay >= 1;)
        {
            owedForWay--;
            system.Spawn(seconds * Math.Min(1, owedForWay / due));
        }
    }
}
