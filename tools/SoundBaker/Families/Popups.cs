namespace Pelorin.SoundBaker.Families;

/// <summary>Things that unfold on the screen and fold away again: up for open, down for close.</summary>
internal static class Popups
{
    public static Family Family => new("Popups")
    {
        [SoundEnum.PopupOpen] = random => Move(random, 0.22, 500, 2600, "C4 G4 E5"),
        [SoundEnum.PopupClose] = random => Move(random, 0.2, 2400, 500, "E5 G4 C4"),
        [SoundEnum.DialogOpen] = random => Move(random, 0.16, 900, 3000, "D5 A5"),
        [SoundEnum.DialogClose] = random => Move(random, 0.16, 2800, 800, "A5 D5"),
        [SoundEnum.NewTask] = random => Move(random, 0.2, 900, 3400, "G4 C5").Add(Phrase.Play("E5 G5", 0.12, Pluck), at: 0.16),
        [SoundEnum.SceneChange] = random => Air.Whoosh(random, 0.9, 350, 3200)
            .Add(Phrase.Play("C4 E4 G4 A4 C5 D5 E5 G5", 0.07, hertz => PluckedString.Nylon(hertz, 0.4, 1.2)), at: 0.12, level: 0.8),
    };

    private static Sound Move(Random random, double seconds, double fromHertz, double toHertz, string notes) =>
        Air.Whoosh(random, seconds, fromHertz, toHertz).Add(Phrase.Play(notes, 0.035, Pluck), at: 0.02);

    private static Sound Pluck(double hertz) => PluckedString.Pizzicato(hertz, 0.6);
}
