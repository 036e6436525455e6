/*
 * Filters a bus's blocks in place, with one Channel for each side and a shared cut-off. The
 * cut-off and both filter states carry over between calls, so blocks must come in order, and each
 * must hold Block.Samples values, as the cut-off's glide is spread over exactly that many.
 */
namespace Vostrel.Engine.Sound;

/// <summary>Takes the highs off a stereo signal, 12 dB an octave; the cut-off may move freely while it runs.</summary>
internal sealed class LowPass
{
    private const float Damping = 1.41421356f;
    private const float LowestHertz = 20;

    private float hertz = MixerBus.OpenHertz;
    private Channel left;
    private Channel right;

    public void Process(Span<float> stereo, float targetHertz)
    {
        targetHertz = Math.Clamp(targetHertz, LowestHertz, MixerBus.OpenHertz);
        // Exact comparison works because Approach lands on the target once within 1 %. The states
        // follow the last frame meanwhile, so that filtering later sets in without a jump.
        if (hertz == MixerBus.OpenHertz && targetHertz == MixerBus.OpenHertz)
        {
            left.Follow(stereo[^2]);
            right.Follow(stereo[^1]);
            return;
        }

        // Goes from the old cut-off to the new one across the block: from 22000 Hz toward 220 Hz,
        // the first block ends at 2200.
        var cutoff = Warp(hertz);
        hertz = Approach(targetHertz);
        var step = (Warp(hertz) - cutoff) / Block.Frames;
        for (var i = 0; i < stereo.Length; i += 2)
        {
            cutoff += step;
            var feedback = 1 / (1 + cutoff * (cutoff + Damping));
            stereo[i] = left.Next(stereo[i], cutoff, feedback);
            stereo[i + 1] = right.Next(stereo[i + 1], cutoff, feedback);
        }
    }

    /// <summary>
    /// The tangent has its pole at half the sample rate, 24000 Hz; the clamp in Process stays below
    /// it.
    /// </summary>
    private static float Warp(float hertz) => MathF.Tan(MathF.PI * hertz / Mixer.SampleRate);

    /// <summary>Half the musical distance each block.</summary>
    private float Approach(float targetHertz) =>
        Math.Abs(targetHertz / hertz - 1) < 0.01f ? targetHertz : MathF.Sqrt(hertz * targetHertz);

    /// <summary>A state variable filter, which stays stable and silent while its cut-off moves.</summary>
    private struct Channel
    {
        private float bandState;
        private float lowState;

        public void Follow(float input) => (bandState, lowState) = (0, input);

        public float Next(float input, float cutoff, float feedback)
        {
            var band = feedback * (bandState + cutoff * (input - lowState));
            var low = lowState + cutoff * band;
            bandState = 2 * band - bandState;
            lowState = 2 * low - lowState;
            return low;
        }
    }
}
