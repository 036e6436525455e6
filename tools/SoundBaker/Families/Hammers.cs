/*
 * Times the toy hammer around its landing at 0.12 s: the whoosh leads up to it, boom and puff mark
 * it, and Squeak answers 5 ms later.
 */
namespace Pelorin.SoundBaker.Families;

internal static class Hammers
{
    public static Family Family => new("Hammers")
    {
        // A toy hammer: it squeaks as it is pressed together.
        [SoundEnum.BoosterHammerUse] = random => Air.Whoosh(random, 0.16, 400, 1800)
            .Add(Air.Boom(90, 0.18), at: 0.12)
            .Add(Squeak(), at: 0.125, level: 0.7)
            .Add(Air.Puff(random, 0.05, 1500), at: 0.12, level: 0.7),
    };

    /// <summary>
    /// The pitch doubles within 0.05 s and then sags to 830 Hz.
    /// </summary>
    private static Sound Squeak() => Sound
        .Of(0.16, Waves.Saw(Through((0, 620), (0.05, 1250), (0.16, 830))))
        .LowPass(3200)
        .Shape(time => 0.5 * Rise(time, 0.004) * Decay(time, 0.2));
}
