namespace Pelorin.SoundBaker.Instruments;

internal static class Phrase
{
    /// <summary>Plays the named notes one after the other; equal names sound again, "-" is a pause.</summary>
    public static Sound Play(string notes, double every, Func<double, Sound> instrument)
    {
        var phrase = new Sound(0);
        var names = notes.Split(' ');
        for (var i = 0; i < names.Length; i++)
        {
            if (names[i] != "-")
            {
                phrase.Add(instrument(Hz(names[i])), at: i * every);
            }
        }

        return phrase;
    }

    public static Sound Chord(string notes, Func<double, Sound> instrument, double strum = 0.012) => Play(notes, strum, instrument);
}
