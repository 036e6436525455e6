namespace Pelorin.SoundBaker.Mastering;

/// <summary>Makes the difference between loud and quiet moments of a sound larger or smaller.</summary>
internal static class Dynamics
{
    private const double SmoothSeconds = 0.004;
    private const double MostGain = 4;

    /// <summary>The level over time, without the swing of the wave itself; never below the wave.</summary>
    public static float[] Contour(Sound sound)
    {
        var reach = Sound.Frames(SmoothSeconds);
        var levels = new float[sound.Length];
        for (var i = 0; i < levels.Length; i++)
        {
            levels[i] = Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i]));
        }

        return Average(Highest(levels, reach), reach);
    }

    /// <summary>Takes back only the moments that are louder than the ceiling.</summary>
    public static Sound Limit(Sound sound, float ceiling)
    {
        var contour = Contour(sound);
        for (var i = 0; i < sound.Length; i++)
        {
            var gain = Math.Min(1, ceiling / contour[i]);
            sound.Left[i] *= gain;
            sound.Right[i] *= gain;
        }

        return sound;
    }

    /// <summary>Above 0 the strength makes quiet moments quieter, below 0 louder.</summary>
    public static Sound Apply(Sound sound, float[] contour, double strength)
    {
        var loudest = contour.Max();
        var shaped = new Sound(new float[sound.Length], new float[sound.Length]);
        for (var i = 0; i < sound.Length; i++)
        {
            var gain = (float)Math.Min(MostGain, Math.Pow(contour[i] / loudest + 1e-6, strength));
            shaped.Left[i] = sound.Left[i] * gain;
            shaped.Right[i] = sound.Right[i] * gain;
        }

        return shaped;
    }

    /// <summary>The highest level within reach of each moment.</summary>
    private static float[] Highest(float[] levels, int reach)
    {
        // What is still within reach and not yet outdone, from the highest to the latest.
        var candidates = new int[levels.Length];
        var (first, end) = (0, 0);
        var highest = new float[levels.Length];
        for (var i = 0; i < levels.Length + reach; i++)
        {
            if (i < levels.Length)
            {
                while (end > first && levels[candidates[end - 1]] <= levels[i])
                {
                    end--;
                }

                candidates[end++] = i;
            }

            if (candidates[first] < i - 2 * reach)
            {
                first++;
            }

            if (i >= reach)
            {
                highest[i - reach] = levels[candidates[first]];
            }
        }

        return highest;
    }

    private static float[] Average(float[] levels, int reach)
    {
        var sums = new double[levels.Length + 1];
        for (var i = 0; i < levels.Length; i++)
        {
            sums[i + 1] = sums[i] + levels[i];
        }

        var averages = new float[levels.Length];
        for (var i = 0; i < levels.Length; i++)
        {
            var (from, to) = (Math.Max(0, i - reach), Math.Min(levels.Length, i + reach + 1));
            averages[i] = (float)((sums[to] - sums[from]) / (to - from));
        }

        return averages;
    }
}
