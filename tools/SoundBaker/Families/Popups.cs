namespace Pelorin.SoundBaker.Families;

/// <summary>Things that unfold on the screen and fold away again: up for open, down for close.</summary>
internal static class Popups
{
    public static Family Family => new("Popups", decibels: -5)
    {
        [SoundEnum.PopupOpen] = random => Glide(random, 0.2, "G4", "D5"),
        [SoundEnum.PopupClose] = random => Glide(random, 0.18, "D5", "G4"),
        [SoundEnum.DialogOpen] = random => Glide(random, 0.12, "C5", "E5"),
        [SoundEnum.DialogClose] = random => Glide(random, 0.12, "E5", "C5"),
        [SoundEnum.NewTask] = random => Glide(random, 0.16, "C5", "G5").Add(Phrase.Play("E5 G5", 0.12, hertz => Bars.Marimba(hertz, 0.9)), at: 0.2),
        [SoundEnum.SceneChange] = random => Phrase
            .Play("C4 E4 G4 A4 C5 D5 E5 G5", 0.07, hertz => Bars.Marimba(hertz, 0.8))
            .Add(Air.Whoosh(random, 0.9, 350, 3200), level: 0.9),
    };

    /// <summary>A soft whistle that bends from one note to the other, carried by air.</summary>
    private static Sound Glide(Random random, double seconds, string from, string to)
    {
        double Bend(double time) => Hz(from) * Math.Pow(Hz(to) / Hz(from), Rise(time, seconds));
        var (tone, shine) = (Waves.Sine(Bend), Waves.Sine(time => Bend(time) * 2));
        return Sound
            .Of(seconds * 2, time => tone(time) + 0.25 * shine(time))
            .Shape(time => Rise(time, 0.008) * (1 - Rise(time - seconds * 0.5, seconds * 1.5)) * (0.35 + 0.65 * Decay(time, 0.1)))
            .Add(Air.Whoosh(random, seconds * 1.4, Hz(from) * 2.5, Hz(to) * 4), level: 1.1);
    }
}
