/*
 * Sums up a sound in one line of text: length, levels, spectral centre and longest held note. Of
 * takes most figures from the measuring classes, while Centre works out its own from spectra of
 * the left channel.
 */
using Pelorin.SoundBaker.Measuring;
using Pelorin.SoundBaker.Synthesis;

namespace Pelorin.SoundInspector;

internal static class Figures
{
    public static string Of(Sound sound) => string.Join("  ",
        $"{sound.Seconds,6:0.00} s",
        $"peak {20 * Math.Log10(sound.Peak()),6:0.0} dB",
        $"loudest {Loudness.Loudest(sound),6:0.0} dB",
        $"average {Loudness.Average(sound),6:0.0} dB",
        $"centre {Centre(sound),5:0} Hz",
        $"holds a note for {HeldPitch.LongestSeconds(sound) * 1000,4:0} ms");

    /// <summary>The frequency that has half of the power on either side.</summary>
    private static double Centre(Sound sound)
    {
        var power = new double[Spectrum.Size / 2];
        for (var frame = 0; frame < sound.Length; frame += Spectrum.Size)
        {
            var part = Spectrum.Around(sound.Left, frame);
            for (var bin = 0; bin < power.Length; bin++)
            {
                power[bin] += part[bin];
            }
        }

        // Walks up the bins until the running sum reaches half: powers 1, 1, 4, 2 have half 4,
        // sums 1, 2, 6, and so bin 2. Silence stops at bin 0.
        var half = power.Sum() / 2;
        var middle = 0;
        for (var sum = power[0]; sum < half; sum += power[++middle])
        {
        }

        return middle * Spectrum.HertzPerBin;
    }
}
