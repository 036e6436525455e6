namespace Pelorin.SoundBaker.Synthesis;

/// <summary>A filter of second order that gives lows, band and highs, and may be tuned while it runs.</summary>
internal struct StateFilter(double damping)
{
    private const double Highest = 0.45 * Sound.Rate;

    private double _cutoff;
    private double _feedback;
    private double _band;
    private double _low;

    public void Tune(double hertz)
    {
        _cutoff = Math.Tan(Math.PI * Math.Clamp(hertz, 10, Highest) / Sound.Rate);
        _feedback = 1 / (1 + _cutoff * (_cutoff + damping));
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
        var band = _feedback * (_band + _cutoff * (input - _low));
        var low = _low + _cutoff * band;
        _band = 2 * band - _band;
        _low = 2 * low - _low;
        return (low, band);
    }
}
