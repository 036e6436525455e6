/*
 * Boils a sound down to 48 numbers that can be averaged and compared. Of measures the left channel
 * every 0.05 s through Spectrum and sums up by frequency, by moment and by clearness. Relative
 * puts bands and moments on a scale of decibels below their strongest, so that overall loudness
 * hardly counts in DistanceTo.
 */
namespace Pelorin.SoundBaker.Measuring;

/// <summary>What makes a sound recognisable: where its strength lies between low and high, how it swells and fades, and whether it is tone or noise.</summary>
internal sealed class Timbre
{
    private const int BandCount = 20;
    private const int MomentCount = 20;
    private const double MomentSeconds = 0.05;
    private const double LowestHertz = 60;
    private const double OctavesPerBand = 0.4;
    private const double FloorDecibels = -36;

    private readonly double[] traits;

    private Timbre(double[] traits) => this.traits = traits;

    public static Timbre Of(Sound sound)
    {
        var power = new double[Spectrum.Size / 2];
        var moments = new double[MomentCount];
        var (clearness, total) = (0.0, 0.0);
        for (var moment = 0; moment * MomentSeconds < sound.Seconds; moment++)
        {
            var part = Spectrum.Around(sound.Left, Sound.Frames((moment + 0.5) * MomentSeconds));
            var strength = part.Sum() + 1e-9;
            // The strength cancels out, which leaves the sum of the 12 strongest bins; dividing by
            // total below makes loud moments count for more.
            clearness += strength * part.OrderDescending().Take(12).Sum() / strength;
            total += strength;
            if (moment < MomentCount)
            {
                moments[moment] = strength;
            }

            for (var bin = 0; bin < power.Length; bin++)
            {
                power[bin] += part[bin];
            }
        }

        // The clear share, 0 to 1, is stretched to 0 to 36 and repeated so that it weighs as 8 of
        // the 48 traits.
        return new([.. Relative(Bands(power)), .. Relative(moments), .. Enumerable.Repeat(clearness / total * -FloorDecibels, 8)]);
    }

    /// <summary>The middle of several sounds.</summary>
    public static Timbre Average(IReadOnlyCollection<Timbre> timbres) =>
        new([.. Enumerable.Range(0, timbres.First().traits.Length).Select(i => timbres.Average(timbre => timbre.traits[i]))]);

    /// <summary>The usual difference of their traits, in decibels.</summary>
    public double DistanceTo(Timbre other) =>
        Math.Sqrt(traits.Zip(other.traits, (mine, theirs) => (mine - theirs) * (mine - theirs)).Average());

    private static double[] Bands(double[] power)
    {
        var bands = new double[BandCount];
        for (var bin = 1; bin < power.Length; bin++)
        {
            // The cast cuts towards zero: bin 2 at 46.9 Hz gives -0.89 and lands in band 0, bin
            // 100 at 2344 Hz gives 13.2 and lands in band 13.
            var band = (int)(Math.Log2(bin * Spectrum.HertzPerBin / LowestHertz) / OctavesPerBand);
            if (band is >= 0 and < BandCount)
            {
                bands[band] += power[bin];
            }
        }

        return bands;
    }

    private static IEnumerable<double> Relative(double[] powers)
    {
        var strongest = powers.Max();
        return powers.Select(power => Math.Max(FloorDecibels, 10 * Math.Log10(power / strongest + 1e-9)));
    }
}
