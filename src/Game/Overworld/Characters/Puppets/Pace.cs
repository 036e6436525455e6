namespace Pelorin.Overworld;

/// <summary>Fits steps to the way that somebody really goes: who is faster takes longer steps, and more of them.</summary>
internal sealed class Pace
{
    private const float ShortestStride = 0.6f;
    private const float LongestStride = 1.5f;
    private const float FastestSteps = 4;
    private const float SecondsToAdapt = 0.15f;

    private Vector2? lastPlace;

    /// <summary>How long the steps are, compared with an easy pace.</summary>
    public float StrideScale { get; private set; } = 1;

    /// <summary>How fast they follow each other. Who stands still walks on the spot.</summary>
    public float StepSpeed { get; private set; } = 1;

    /// <param name="place">Where he is now.</param>
    /// <param name="unit">How long a unit of the figure's way is seen in the world.</param>
    /// <param name="gait">How he moves.</param>
    /// <param name="seconds">The time since the last call.</param>
    public void Measure(Vector2 place, float unit, Gait gait, float seconds)
    {
        var moved = lastPlace is { } last ? (place - last).Length() : 0;
        lastPlace = place;
        if (moved == 0 || seconds <= 0)
        {
            StepSpeed = 1;
            return;
        }

        var speed = moved / seconds / (gait.Stride * unit / gait.Seconds);
        var goal = Math.Clamp(MathF.Sqrt(speed), ShortestStride, LongestStride);
        StrideScale += (goal - StrideScale) * Math.Min(1, seconds / SecondsToAdapt);
        StepSpeed = Math.Min(speed / StrideScale, FastestSteps);
    }
}
