/*
 * Makes soap appear as plain foam and vanish as a mix of Fizz, denser and higher foam and one pop;
 * Fizz gets its grain from random clicks in about two of a hundred samples.
 */
namespace Pelorin.SoundBaker.Families;

internal static class Soap
{
    public static Family Family => new("Soap")
    {
        [SoundEnum.BlockerSoapSpawn] = random => Bubbles.Foam(random, 0.5, 22, "C5", 9),
        [SoundEnum.BlockerSoapDestroy] = random => Fizz(random, 0.45).Add(Bubbles.Foam(random, 0.35, 26, "G5", 8)).Add(Bubbles.Pop(random, Hz("D5"))),
    };

    /// <summary>Foam that dries up: hundreds of films that tear.</summary>
    private static Sound Fizz(Random random, double seconds) => Sound
        .Of(seconds, _ => random.NextDouble() < 0.02 ? random.NextDouble() * 4 - 2 : 0)
        .BandPass(6000, 0.8)
        .Shape(time => Decay(time, seconds));
}
