/*
 * Gives powerups and boosters their sounds in two ways: rising pairs of glides for those that
 * appear or combine, and the trembling bell tones of Shimmer for those that are used. Air, foam or
 * sparkle is laid on top where a recipe needs movement.
 */
namespace Pelorin.SoundBaker.Families;

/// <summary>Powerups and boosters that appear, join or are handed over.</summary>
internal static class Magic
{
    /// <summary>
    /// Where Shape stands in a chain decides what trembles, since it acts only on what is mixed so
    /// far. In SpawnPowerUp the second glide comes after it and stays steady, while in
    /// PowerupCombine both glides tremble and only the foam does not. MagicHandSwap plays the same
    /// two notes in both orders at once, so they seem to change places.
    /// </summary>
    public static Family Family => new("Magic")
    {
        [SoundEnum.SpawnPowerUp] = random => Bubbles.Glide(Hz("C5"), Hz("C7"), 0.28)
            .Shape(time => 0.75 + 0.25 * Math.Cos(Math.Tau * 22 * time))
            .Add(Bubbles.Glide(Hz("G5"), Hz("G7"), 0.24), at: 0.07, level: 0.5)
            .Add(Air.Whoosh(random, 0.35, 1500, 7000), level: 0.5)
            .InRoom(0.6, 0.15),
        [SoundEnum.PowerupCombine] = random => Bubbles.Glide(Hz("E5"), Hz("E7"), 0.5)
            .Add(Bubbles.Glide(Hz("A5"), Hz("A7"), 0.5), at: 0.06, level: 0.8)
            .Shape(time => 0.75 + 0.25 * Math.Cos(Math.Tau * 16 * time))
            .Add(Bubbles.Foam(random, 0.5, 24, "A6", 6, 0.6), at: 0.25)
            .InRoom(1, 0.25, brightness: 0.8),
        [SoundEnum.BoosterActivate] = _ => Shimmer("G4 D5 A5", 0.045),
        [SoundEnum.BoosterMagicHandSparkle] = random => Shimmer("A5 E6", 0.06).Add(Sparkle.Rising(random, 0.5, 13, "A5")),
        [SoundEnum.BoosterMagicHandSwap] = random => Shimmer("E5 A5", 0.09)
            .Add(Shimmer("A5 E5", 0.09), level: 0.7)
            .Add(Air.Whoosh(random, 0.25, 1200, 3800), level: 0.5),
    };

    /// <summary>A glassy tone that trembles, as from a wet finger on a rim.</summary>
    private static Sound Shimmer(string notes, double every) => Phrase
        .Play(notes, every, hertz => Sound
            .Of(0.7, Waves.Bell(hertz, 2, time => 1.4 * Decay(time, 0.5)))
            .Shape(time => 0.5 * Rise(time, 0.008) * Decay(time, 0.65) * (0.8 + 0.2 * Math.Cos(Math.Tau * 11 * time)))
            .Add(Bars.Glockenspiel(hertz * 2, 0.4, 0.5)))
        .InRoom(0.8, 0.2);
}
