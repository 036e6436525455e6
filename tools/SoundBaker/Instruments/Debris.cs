/*
 * Builds short struck tones from lists of modes, one list per material, and strews many over a
 * span of time: Fall calls the given piece method with a random scale note and a force, and adds
 * each result to one sound.
 */
namespace Pelorin.SoundBaker.Instruments;

/// <summary>Pieces that break off and fall: each material rings in its own way.</summary>
internal static class Debris
{
    public static Sound Glass(double hertz, double force) =>
        Ringing.Ring(hertz, [new(1, 0.5, 0.35), new(2.32, 0.3, 0.22), new(4.25, 0.2, 0.12), new(6.63, 0.1, 0.06)], 0.0006).Shape(_ => force);

    public static Sound Wood(double hertz, double force) =>
        Ringing.Ring(hertz, [new(1, 0.7, 0.09), new(2.57, 0.35, 0.05), new(4.3, 0.2, 0.03)], 0.0006).Shape(_ => force);

    public static Sound Stone(double hertz, double force) =>
        Ringing.Ring(hertz, [new(1, 0.6, 0.09), new(1.83, 0.5, 0.07), new(3.1, 0.35, 0.045), new(5.2, 0.2, 0.025)], 0.0005).Shape(_ => force);

    public static Sound Metal(double hertz, double force) =>
        Ringing.Ring(hertz, [new(1, 0.3, 0.28), new(1.51, 0.3, 0.3), new(2.84, 0.35, 0.25), new(4.07, 0.3, 0.2), new(5.61, 0.22, 0.15), new(7.9, 0.12, 0.1)], 0.0006).Shape(_ => force);

    /// <summary>Pieces fall, dense at first and then fewer, on random notes of the scale.</summary>
    public static Sound Fall(Random random, double seconds, int count, string lowest, int steps, Func<double, double, Sound> piece)
    {
        var pieces = new Sound(seconds);
        for (var i = 0; i < count; i++)
        {
            // Each piece starts in its own slot, and the power crowds the early ones: of ten
            // pieces, the first starts within 2% of the time, the last after about 83%.
            var share = Math.Pow((i + random.NextDouble()) / count, 1.7);
            // The last factor sinks from 1 towards 0.25, so late pieces are weaker.
            var force = (0.35 + 0.65 * random.NextDouble()) * (1 - 0.75 * share);
            pieces.Add(piece(Hz(lowest, random.Next(steps)), force), seconds * share, pan: random.NextDouble() * 1.2 - 0.6);
        }

        return pieces;
    }
}
