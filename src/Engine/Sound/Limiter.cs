namespace Vostrel.Engine.Sound;

/// <summary>Keeps a sum below a ceiling. It hears one block ahead, so the gain is down before a peak arrives.</summary>
internal sealed class Limiter(float ceiling)
{
    private const float RecoveryPerBlock = 0.04f;

    private readonly float[] ahead = new float[Block.Samples];
    private readonly float[] output = new float[Block.Samples];
    private float allowedAhead = 1;
    private float gain = 1;

    public ReadOnlySpan<float> Output => output;

    /// <summary>Takes in the newest block and puts out the one before it.</summary>
    public void Process(ReadOnlySpan<float> newest)
    {
        var allowedNewest = Math.Min(1, ceiling / Peak(newest));
        var recovered = gain + (1 - gain) * RecoveryPerBlock;
        var step = (Math.Min(recovered, Math.Min(allowedAhead, allowedNewest)) - gain) / Block.Frames;
        for (var i = 0; i < Block.Samples; i += 2)
        {
            gain += step;
            output[i] = ahead[i] * gain;
            output[i + 1] = ahead[i + 1] * gain;
        }

        newest.CopyTo(ahead);
        allowedAhead = allowedNewest;
    }

    private static float Peak(ReadOnlySpan<float> samples)
    {
        var peak = 0f;
        foreach (var sample in samples)
        {
            peak = Math.Max(peak, Math.Abs(sample));
        }

        return peak;
    }
}
