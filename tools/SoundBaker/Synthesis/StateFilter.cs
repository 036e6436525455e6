/*
 * Splits a signal into lows, band and highs with two stored states that Run moves on by one sample
 * per call. Low, Band and High all go through Run, so ask just one of them per sample, after Tune
 * has set the coefficients.
 */
namespace Pelorin.SoundBaker.Synthesis;

/// <summary>A filter of second order that gives lows, band and highs, and may be tuned while it runs.</summary>
internal struct StateFilter(double damping)
{
    private const double Highest = 0.45 * Sound.Rate;

    private double cutoff;
    private double feedback;
    private double bandState;
    private double lowState;

    public void Tune(double hertz)
    {
        // The clamp keeps the tangent well below its pole at half the sample rate.
        cutoff = Math.Tan(Math.PI * Math.Clamp(hertz, 10, Highest) / Sound.Rate);
        feedback = 1 / (1 + cutoff * (cutoff + damping));
    }

    public float Low(float input) => (float)Run(input).Low;

    public float Band(float input) => (float)(Run(input).Band * damping);

    public float High(float input)
    {
        var (low, band) = Run(input);
        return (float)(input - damping * band - low);
    }

    private (double Low, double Band) Run(double input)
    {
        var band = feedback * (bandState + cutoff * (input - lowState));
        var low = lowState + cutoff * band;
        bandState = 2 * band - bandState;
        lowState = 2 * low - lowState;
        return (low, band);
    }
}
