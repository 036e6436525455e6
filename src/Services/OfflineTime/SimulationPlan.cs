namespace Vostrel.Services.OfflineTimeSimulation;

/// <summary>A part of the time to catch up with: so many steps of so many seconds.</summary>
internal readonly record struct SimulationChunk(double Seconds, int Steps, float StepSeconds);

/// <summary>Cuts the time that has passed into steps, which grow the longer it takes.</summary>
internal static class SimulationPlan
{
    public const double Nothing = 0.1f;

    // Doubles with every fourth part.
    private const float Growth = 1.18921f;

    /// <param name="secondsLeft">All that is still to come.</param>
    /// <param name="iteration">How many parts came before, from 0.</param>
    /// <param name="shortestStep">In seconds.</param>
    /// <param name="stepsAtOnce">Of a part at its full length.</param>
    public static SimulationChunk Next(double secondsLeft, int iteration, int shortestStep, int stepsAtOnce)
    {
        float step = shortestStep * (int)MathF.Pow(Growth, iteration);
        var seconds = Math.Min((float)secondsLeft, step * stepsAtOnce);
        if (seconds < step)
        {
            return new(seconds, 1, seconds);
        }

        var steps = (int)(seconds / step);
        return new(seconds, steps, step + seconds % step / steps);
    }
}
