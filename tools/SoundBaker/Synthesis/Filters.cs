/*
 * Filters a Sound in place and returns it for chaining. The public methods choose a cutoff, a
 * damping and one output of StateFilter, and Run carries that choice through both channels. The
 * cutoff can be a function of time in seconds, which allows sweeps.
 */
namespace Pelorin.SoundBaker.Synthesis;

internal static class Filters
{
    private const double Flat = 1.41421356;

    public static Sound LowPass(this Sound sound, double hertz) => sound.LowPass(_ => hertz);

    public static Sound LowPass(this Sound sound, Func<double, double> hertz, double damping = Flat) =>
        sound.Run(hertz, damping, (ref StateFilter filter, float input) => filter.Low(input));

    public static Sound HighPass(this Sound sound, double hertz) =>
        sound.Run(_ => hertz, Flat, (ref StateFilter filter, float input) => filter.High(input));

    /// <summary>Keeps a band around a frequency; its width is a share of that frequency.</summary>
    public static Sound BandPass(this Sound sound, double hertz, double width) => sound.BandPass(_ => hertz, width);

    /// <summary>
    /// The width goes in as the damping.
    /// </summary>
    public static Sound BandPass(this Sound sound, Func<double, double> hertz, double width) =>
        sound.Run(hertz, width, (ref StateFilter filter, float input) => filter.Band(input));

    /// <summary>
    /// Func can't take an argument by ref, so this delegate hands over the filter itself.
    /// </summary>
    private delegate float Step(ref StateFilter filter, float input);

    private static Sound Run(this Sound sound, Func<double, double> hertz, double damping, Step step)
    {
        var (left, right) = (new StateFilter(damping), new StateFilter(damping));
        for (var i = 0; i < sound.Length; i++)
        {
            // Frame 0 counts too, so both filters are tuned before their first step; from then on
            // it is 3000 times a second.
            if (i % 16 == 0)
            {
                var cutoff = hertz((double)i / Sound.Rate);
                left.Tune(cutoff);
                right.Tune(cutoff);
            }

            sound.Left[i] = step(ref left, sound.Left[i]);
            sound.Right[i] = step(ref right, sound.Right[i]);
        }

        return sound;
    }
}
