/*
 * Builds the sounds of gathering power from a hum, a gliding tone, rushing air and a phrase of
 * plucked notes, all fitted to one length. Each recipe gives Charge its seconds and notes, and the
 * last Shape lets the whole swell together. The crystal ball's sparkle is added afterwards and so
 * keeps its own loudness.
 */
namespace Pelorin.SoundBaker.Families;

/// <summary>Power that gathers: everything climbs, and the end stays open.</summary>
internal static class Charges
{
    public static Family Family => new("Charges", decibels: -4)
    {
        [SoundEnum.ColorbangCharge] = random => Charge(random, 1.1, "C4 D4 E4 G4 A4 C5 D5 E5 G5 A5"),
        [SoundEnum.ColorbangCharge1] = random => Charge(random, 0.8, "C4 E4 G4 A4 C5 E5 G5"),
        [SoundEnum.BoosterCrystallBallCharge] = random => Charge(random, 0.9, "A4 C5 E5 A5 C6 E6").Add(Sparkle.Rising(random, 0.8, 12, "A5", 0.25)),
        [SoundEnum.LootBoxCharge] = random => Charge(random, 1.4, "G3 C4 D4 G4 A4 C5 D5 G5 A5 C6 D6 G6"),
        [SoundEnum.PowerupInflate] = random => Charge(random, 0.45, "C4 G4 C5"),
    };

    private static Sound Charge(Random random, double seconds, string notes)
    {
        var steps = notes.Split(' ');
        // Takes the first and last note without comparing, so a phrase has to begin with its
        // lowest and end with its highest.
        var (lowest, highest) = (Hz(steps[0]), Hz(steps[^1]));
        var hum = Sound
            .Of(seconds, Waves.Bell(lowest, 1.5, time => 3.5 * time / seconds))
            .Shape(time => 0.3 * Rise(time, seconds));
        // The power makes the glide even to the ear: from C4 to C5 it is at about 370 Hz halfway,
        // not at 392. Its loudness trembles 14 times a second between half and full.
        var climb = Sound
            .Of(seconds, Waves.Sine(time => lowest * Math.Pow(highest / lowest, time / seconds)))
            .Shape(time => (0.12 + 0.3 * Rise(time, seconds)) * (0.75 + 0.25 * Math.Sin(Math.Tau * 14 * time)));
        // The notes share the time evenly, ten in 1.1 s being 0.11 s apart. The closing fade runs
        // from 0.04 s before the end to 0.06 s after it, and the air, 1.15 times as long, still
        // sounds there: for 0.45 s it lasts until 0.5175 s, the fade until 0.51 s.
        return hum
            .Add(climb)
            .Add(Air.Whoosh(random, seconds * 1.15, 500, 5500), level: 0.7)
            .Add(Phrase.Play(notes, seconds / steps.Length, hertz => Bars.Kalimba(hertz, 0.3)))
            .Shape(time => (0.25 + 0.75 * Rise(time, seconds)) * (1 - Rise(time - seconds + 0.04, 0.1)));
    }
}
