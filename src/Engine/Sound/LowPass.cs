namespace Vostrel.Engine.Sound;

/// <summary>Takes the highs off a stereo signal, 12 dB an octave; the cut-off may move freely while it runs.</summary>
internal sealed class LowPass
{
    private const float Damping = 1.41421356f;
    private const float LowestHertz = 20;

    private float _hertz = MixerBus.OpenHertz;
    private Channel _left;
    private Channel _right;

    public void Process(Span<float> stereo, float targetHertz)
    {
        targetHertz = Math.Clamp(targetHertz, LowestHertz, MixerBus.OpenHertz);
        if (_hertz == MixerBus.OpenHertz && targetHertz == MixerBus.OpenHertz)
        {
            _left.Follow(stereo[^2]);
            _right.Follow(stereo[^1]);
            return;
        }

        var cutoff = Warp(_hertz);
        _hertz = Approach(targetHertz);
        var step = (Warp(_hertz) - cutoff) / Block.Frames;
        for (var i = 0; i < stereo.Length; i += 2)
        {
            cutoff += step;
            var feedback = 1 / (1 + cutoff * (cutoff + Damping));
            stereo[i] = _left.Next(stereo[i], cutoff, feedback);
            stereo[i + 1] = _right.Next(stereo[i + 1], cutoff, feedback);
        }
    }

    /// <summary>Half the musical distance each block.</summary>
    private float Approach(float targetHertz) =>
        Math.Abs(targetHertz / _hertz - 1) < 0.01f ? targetHertz : MathF.Sqrt(_hertz * targetHertz);

    private static float Warp(float hertz) => MathF.Tan(MathF.PI * hertz / Mixer.SampleRate);

    /// <summary>A state variable filter, which stays stable and silent while its cut-off moves.</summary>
    private struct Channel
    {
        private float _band;
        private float _low;

        public void Follow(float input) => (_band, _low) = (0, input);

        public float Next(float input, float cutoff, float feedback)
        {
            var band = feedback * (_band + cutoff * (input - _low));
            var low = _low + cutoff * band;
            _band = 2 * band - _band;
            _low = 2 * low - _low;
            return low;
        }
    }
}
