/*
 * Makes the sound of a turning conveyor belt from a wooden ratchet with a quieter motor beneath
 * it. The motor lasts 0.55 s, a little longer than the 0.5 s over which the teeth are spread.
 */
namespace Pelorin.SoundBaker.Families;

internal static class Belts
{
    public static Family Family => new("Belts", decibels: -5)
    {
        [SoundEnum.ConveyorBeltTurning] = random => Ratchet(random, 0.5).Add(Motor(0.55), level: 0.6),
    };

    private static Sound Motor(double seconds) => Sound
        .Of(seconds, Waves.Saw(time => 98 + 33 * Swell(time, seconds)))
        .LowPass(time => 500 + 700 * Swell(time, seconds))
        .Shape(time => 0.5 * Rise(time, 0.03) * (1 - Rise(time - seconds + 0.15, 0.15)));

    private static Sound Ratchet(Random random, double seconds)
    {
        var teeth = new Sound(seconds);
        for (var i = 0; i < 8; i++)
        {
            // Add changes the sound itself, so its result can be dropped. Eight teeth in 0.5 s
            // start 0.0625 s apart, the last at 0.4375 s.
            teeth.Add(Debris.Wood(Hz(i % 2 == 0 ? "G4" : "E4"), 0.5 + 0.2 * random.NextDouble()), at: i * seconds / 8);
        }

        return teeth;
    }
}
