namespace Pelorin.SoundBaker.Measuring;

/// <summary>How long a sound stays on one note. What is played at a random pitch must not, or it is out of tune with the music.</summary>
internal static class HeldPitch
{
    private const double StepSeconds = 0.004;
    private const double QuietestShare = 0.01;
    private const double ToneShare = 0.45;
    private const double Cents = 30;

    public static double LongestSeconds(Sound sound)
    {
        var steps = Enumerable.Range(0, (int)(sound.Seconds / StepSeconds))
            .Select(step => Spectrum.Around(sound.Left, Sound.Frames(step * StepSeconds)))
            .ToArray();
        var quietest = steps.Length == 0 ? 0 : steps.Max(Enumerable.Sum) * QuietestShare;
        var (longest, held, note) = (0, 0, 0.0);
        foreach (var power in steps)
        {
            var hertz = Tone(power, quietest);
            var stays = hertz > 0 && note > 0 && Math.Abs(1200 * Math.Log2(hertz / note)) <= Cents;
            held = stays ? held + 1 : 0;
            note = stays ? note : hertz;
            longest = Math.Max(longest, held);
        }

        return longest * StepSeconds;
    }

    /// <summary>The pitch of a moment that is one clear tone, otherwise 0.</summary>
    private static double Tone(double[] power, double quietest)
    {
        var sum = power.Sum();
        var top = Array.IndexOf(power, power.Max());
        if (sum < quietest || top < 2 || top > power.Length - 3 || power[(top - 2)..(top + 3)].Sum() < ToneShare * sum)
        {
            return 0;
        }

        var (below, at, above) = (Math.Log(power[top - 1] + 1e-20), Math.Log(power[top] + 1e-20), Math.Log(power[top + 1] + 1e-20));
        return (top + (below - above) / (2 * (below - 2 * at + above))) * Spectrum.HertzPerBin;
    }
}
