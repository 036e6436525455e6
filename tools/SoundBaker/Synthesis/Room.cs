/*
 * Computes reverberation with eight delay lines that feed each other. For each frame Echo reads
 * all lines, dulls and weakens what arrives, then writes back a mix of the eight plus the new
 * input, blurred by Scatter. The reading loop has to finish before the writing one, as the mix
 * needs the full sum.
 */
namespace Pelorin.SoundBaker.Synthesis;

/// <summary>A room of eight walls that throw sound at each other and swallow its highs.</summary>
internal static class Room
{
    /// <summary>
    /// In frames, 22 to 55 ms; all are primes, so repeats of different lines seldom fall together.
    /// </summary>
    private static readonly int[] Delays = [1049, 1277, 1459, 1663, 1871, 2083, 2341, 2617];
    private static readonly int[] Blurs = [113, 241, 367];

    public static Sound InRoom(this Sound sound, double seconds, double level, double brightness = 0.6)
    {
        var echo = Echo(sound, seconds, brightness);
        return sound.Add(echo, at: 0.012, level);
    }

    /// <summary>Only what the room answers.</summary>
    public static Sound Echo(Sound sound, double seconds, double brightness = 0.6)
    {
        var lines = Array.ConvertAll(Delays, delay => new float[delay]);
        // Makes each line lose 60 dB in the given seconds whatever its length: at 1.6 s, 0.91 for
        // 1049 frames and 0.79 for 2617.
        var keep = Array.ConvertAll(Delays, delay => (float)Math.Exp(-6.91 * delay / (seconds * Sound.Rate)));
        var swallowed = new float[8];
        var (blurLeft, blurRight) = (Array.ConvertAll(Blurs, delay => new Scatter(delay)), Array.ConvertAll(Blurs, delay => new Scatter(delay + 13)));
        var output = new Sound(sound.Seconds + seconds);
        Span<float> waves = stackalloc float[8];
        for (var i = 0; i < output.Length; i++)
        {
            var sum = 0f;
            for (var n = 0; n < 8; n++)
            {
                var arrived = lines[n][i % Delays[n]];
                swallowed[n] += (arrived - swallowed[n]) * (float)brightness;
                waves[n] = swallowed[n] * keep[n];
                sum += waves[n];
            }

            var (left, right) = i < sound.Length ? (Blur(blurLeft, sound.Left[i]), Blur(blurRight, sound.Right[i])) : (Blur(blurLeft, 0), Blur(blurRight, 0));
            for (var n = 0; n < 8; n++)
            {
                // A quarter is two eighths of the sum, which keeps the energy: a lone wave of 1
                // becomes 0.75 and seven of -0.25, whose squares add up to 1. Another number of
                // lines needs another divisor.
                lines[n][i % Delays[n]] = waves[n] - sum / 4 + (n % 2 == 0 ? left : right) * 0.5f;
            }

            output.Left[i] = waves[0] - waves[2] + waves[4] - waves[6];
            output.Right[i] = waves[1] - waves[3] + waves[5] - waves[7];
        }

        return output;
    }

    private static float Blur(Scatter[] scatters, float input)
    {
        foreach (var scatter in scatters)
        {
            input = scatter.Next(input);
        }

        return input;
    }

    /// <summary>Rough walls: turns one click into many small ones and leaves the colour as it is.</summary>
    private sealed class Scatter(int delay)
    {
        private const float Strength = 0.6f;

        private readonly float[] line = new float[delay];
        private int at;

        public float Next(float input)
        {
            // A click of 1 comes out as -0.6 at once, 0.64 after delay frames and 0.384 after as
            // many again.
            var delayed = line[at];
            var kept = input + delayed * Strength;
            line[at] = kept;
            at = (at + 1) % line.Length;
            return delayed - kept * Strength;
        }
    }
}
