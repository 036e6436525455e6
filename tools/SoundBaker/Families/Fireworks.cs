/*
 * Plays three rockets from different sides, each a Whistle for the flight followed by a boom, a
 * puff and a Crackle; the shared room is added once, after all three are mixed.
 */
namespace Pelorin.SoundBaker.Families;

internal static class Fireworks
{
    public static Family Family => new("Fireworks")
    {
        [SoundEnum.Fireworks] = random => Rocket(random, 0.5, -0.4)
            .Add(Rocket(random, 0.4, 0.4), at: 0.55, level: 0.85)
            .Add(Rocket(random, 0.45, 0), at: 0.95)
            .InRoom(1.6, 0.3, brightness: 0.45),
    };

    /// <summary>
    /// The bang starts exactly when the flight ends, and the crackle 0.08 s later. The whistle gets
    /// half the pan, so the rocket seems to drift outwards before it bursts.
    /// </summary>
    private static Sound Rocket(Random random, double flight, double pan) => new Sound(flight)
        .Add(Whistle(flight), level: 0.22, pan: pan * 0.5)
        .Add(Air.Boom(70, 0.35), at: flight, pan: pan)
        .Add(Air.Puff(random, 0.25, 900, 1.3), at: flight, pan: pan)
        .Add(Crackle(random, 0.9), at: flight + 0.08, level: 1.6, pan: pan);

    /// <summary>
    /// The square root makes the pitch climb fast and then level off: a quarter of the way through,
    /// half of the 1700 Hz is already gained. The fade starts at 60 percent of the flight.
    /// </summary>
    private static Sound Whistle(double seconds) => Sound
        .Of(seconds, Waves.Sine(time => 900 + 1700 * Math.Sqrt(time / seconds) + 25 * Math.Sin(time * 160)))
        .Shape(time => Rise(time, 0.02) * (1 - Rise(time - seconds * 0.6, seconds * 0.4)));

    private static Sound Crackle(Random random, double seconds)
    {
        var crackle = new Sound(seconds);
        for (var i = 0; i < 40; i++)
        {
            // The power of 1.4 crowds the sparks towards the start: a draw of 0.5 lands at about
            // 0.34 s of 0.9 s.
            crackle.Add(Air.Puff(random, 0.012, 2500 + 3000 * random.NextDouble()), seconds * Math.Pow(random.NextDouble(), 1.4), 0.3 + 0.7 * random.NextDouble(), random.NextDouble() * 1.6 - 0.8);
        }

        return crackle.Shape(time => Decay(time, seconds * 1.4));
    }
}
