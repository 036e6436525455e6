/*
 * Gives the precious currency its sounds: Gem plays a short run of glassy bells, and the seasonal
 * versions lay Chirp, Drop, Nut or falling sparkle over it. Those extras join after Gem has
 * applied its room, so they get none of that room and stand nearer than the bells.
 */
namespace Pelorin.SoundBaker.Families;

/// <summary>The precious currency: clear glass in open chords.</summary>
internal static class Gems
{
    /// <summary>
    /// The autumn nut bounces to rest: its forces fall from 0.9 to 0.35 while the gaps shrink from
    /// 0.26 to 0.1 and 0.06 s. Keep both falling together if the times change.
    /// </summary>
    public static Family Family => new("Gems")
    {
        [SoundEnum.BoughtHardCurrency] = random => Gem("C5 G5 E6 G6 C7", 0.07).Add(Sparkle.Rising(random, 0.5, 9, "G6", 0.25), at: 0.3),
        [SoundEnum.PremiumCurrency] = _ => Gem("G5 D6 A6", 0.08),
        [SoundEnum.SpringPremiumCurrency] = random => Gem("A5 C6 E6", 0.08).Add(Chirp(), at: 0.22).Add(Chirp(), at: 0.34),
        [SoundEnum.SummerPremiumCurrency] = _ => Gem("C6 E6 G6", 0.08).Add(Drop("C5"), at: 0.1).Add(Drop("G5"), at: 0.3).Add(Drop("E5"), at: 0.42),
        [SoundEnum.AutumnPremiumCurrency] = _ => Gem("E5 G5 A5", 0.08).Add(Nut("A4", 0.9), at: 0).Add(Nut("E5", 0.7), at: 0.26).Add(Nut("G5", 0.5), at: 0.36).Add(Nut("A5", 0.35), at: 0.42),
        [SoundEnum.WinterPremiumCurrency] = random => Gem("G5 C6 G6", 0.08).Add(Sparkle.Falling(random, 0.6, 9, "E6", 0.3), at: 0.16),
    };

    /// <summary>
    /// The curve given to Bell decays over 0.25, much faster than the level's 1, so each note
    /// starts bright and rings on plainer. The touch of glass sits an octave above.
    /// </summary>
    private static Sound Gem(string notes, double every) => Phrase
        .Play(notes, every, hertz => Sound
            .Of(1.1, Waves.Bell(hertz, 3.5, time => 0.9 * Decay(time, 0.25)))
            .Shape(time => 0.45 * Rise(time, 0.002) * Decay(time, 1))
            .Add(Debris.Glass(hertz * 2, 0.7)))
        .InRoom(0.9, 0.25, brightness: 0.8);

    /// <summary>Into a glass of lemonade.</summary>
    private static Sound Drop(string note) => Bubbles.Blub(Hz(note), 0.11).Shape(_ => 0.6);

    /// <summary>A chestnut on the ground.</summary>
    private static Sound Nut(string note, double force) => Debris.Wood(Hz(note), force);

    /// <summary>A small bird, for spring.</summary>
    private static Sound Chirp() => Sound
        .Of(0.08, Waves.Sine(time => Hz("E7") * (1 + 0.25 * Math.Sin(time * 60))))
        .Shape(time => 0.25 * Swell(time, 0.08));
}
