namespace Pelorin.SoundBaker.Instruments;

/// <summary>The three strongest resonances of a mouth, in hertz.</summary>
internal readonly record struct Vowel(double First, double Second, double Third)
{
    public static Vowel A => new(850, 1400, 2800);
    public static Vowel E => new(550, 2000, 2800);
    public static Vowel I => new(320, 2500, 3300);
    public static Vowel O => new(480, 850, 2600);
    public static Vowel U => new(330, 700, 2400);

    /// <summary>The same mouth on a smaller (above 1) or larger animal.</summary>
    public static Vowel operator *(Vowel vowel, double size) => new(vowel.First * size, vowel.Second * size, vowel.Third * size);
}

/// <summary>Vocal cords and a mouth that moves: people, dogs, cats and smaller creatures.</summary>
internal sealed class Throat(Random random)
{
    public required Func<double, double> Hertz { get; init; }

    public required (double Time, Vowel Shape)[] Mouth { get; init; }

    public required Func<double, double> Force { get; init; }

    /// <summary>How much of the voice is air, 0 to 1.</summary>
    public double Breath { get; init; } = 0.08;

    /// <summary>How unsteady the cords swing, 0 to 1.</summary>
    public double Rough { get; init; } = 0.03;

    public Sound Sing(double seconds)
    {
        var source = Source(seconds);
        // Neighbouring resonances turn the wave in opposite ways, so every second one is flipped.
        return Resonate(source, vowel => vowel.First, 0.4)
            .Add(Resonate(source, vowel => vowel.Second, 0.2), level: -1)
            .Add(Resonate(source, vowel => vowel.Third, 0.14), level: 0.7)
            .Shape(Force);
    }

    private Sound Source(double seconds)
    {
        var unsteady = 0.0;
        var cords = Waves.Saw(time =>
        {
            unsteady += (random.NextDouble() * 2 - 1 - unsteady) * 0.01;
            return Hertz(time) * (1 + unsteady * Rough * 4);
        });
        var air = Waves.Noise(random);
        return Sound.Of(seconds, time => cords(time) * (1 - Breath) + air(time) * Breath * 1.5)
            .LowPass(8000);
    }

    private Sound Resonate(Sound source, Func<Vowel, double> resonance, double width)
    {
        var hertz = Through([.. Mouth.Select(point => (point.Time, resonance(point.Shape)))]);
        return Copy(source).BandPass(hertz, width);
    }

    private static Sound Copy(Sound sound) => new([.. sound.Left], [.. sound.Right]);
}
