namespace Pelorin.SoundBaker.Families;

/// <summary>No moves left: a sigh in low strings, sorry but not sad.</summary>
internal static class Defeats
{
    public static Family Family => new("Defeats")
    {
        [SoundEnum.NoTurnLeftIntro] = _ => Sigh("A4 G4 E4 - D4", "D3 A3"),
        [SoundEnum.NoTurnLeftOutro] = _ => Sigh("G4 E4 D4 - C4", "A2 E3"),
    };

    private static Sound Sigh(string melody, string ground) => Phrase
        .Play(melody, 0.17, hertz => PluckedString.Nylon(hertz, 0.6, 1.3, finger: 0.45))
        .Add(Phrase.Chord(ground, hertz => Bass.Soft(hertz, 1.3)), at: 0.68)
        .InRoom(1, 0.25, brightness: 0.4);
}
