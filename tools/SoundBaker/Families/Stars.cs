/*
 * Builds both star sounds on Twinkle, short runs where each glockenspiel note is doubled by a
 * kalimba an octave lower, which gives the thin metal some body.
 */
namespace Pelorin.SoundBaker.Families;

internal static class Stars
{
    public static Family Family => new("Stars")
    {
        [SoundEnum.StarCount] = _ => Twinkle("E6 A6"),
        [SoundEnum.StarReceive] = random => Air.Whoosh(random, 0.3, 900, 7000)
            .Add(Twinkle("C6 E6 G6 C7"), at: 0.16)
            .Add(Sparkle.Falling(random, 0.7, 12, "C6"), at: 0.35)
            .InRoom(1.1, 0.22, brightness: 0.8),
    };

    private static Sound Twinkle(string notes) => Phrase.Play(notes, 0.055, hertz => Bars.Glockenspiel(hertz, 1, 1).Add(Bars.Kalimba(hertz / 2, 0.6)));
}
