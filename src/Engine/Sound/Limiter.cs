namespace Vostrel.Engine.Sound;

/// <summary>Keeps the sum below full scale. It hears one block ahead, so the gain is down before a peak arrives.</summary>
internal sealed class Limiter
{
    private const float Ceiling = 0.97f;
    private const float RecoveryPerBlock = 0.04f;

    private readonly float[] _ahead = new float[Block.Samples];
    private readonly float[] _output = new float[Block.Samples];
    private float _allowedAhead = 1;
    private float _gain = 1;

    public ReadOnlySpan<float> Output => _output;

    /// <summary>Takes in the newest block and puts out the one before it.</summary>
    public void Process(ReadOnlySpan<float> newest)
    {
        var allowedNewest = Math.Min(1, Ceiling / Peak(newest));
        var recovered = _gain + (1 - _gain) * RecoveryPerBlock;
        var step = (Math.Min(recovered, Math.Min(_allowedAhead, allowedNewest)) - _gain) / Block.Frames;
        for (var i = 0; i < Block.Samples; i += 2)
        {
            _gain += step;
            _output[i] = _ahead[i] * _gain;
            _output[i + 1] = _ahead[i + 1] * _gain;
        }

        newest.CopyTo(_ahead);
        _allowedAhead = allowedNewest;
    }

    private static float Peak(ReadOnlySpan<float> samples)
    {
        var peak = 0f;
        foreach (var sample in samples)
            peak = Math.Max(peak, Math.Abs(sample));
        return peak;
    }
}
