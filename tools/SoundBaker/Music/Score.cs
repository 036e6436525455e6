namespace Pelorin.SoundBaker.Music;

/// <summary>A piece of music that ends where it begins. Time is counted in eighths.</summary>
internal sealed record Score(double Tempo, double Swing, int EighthsPerBar, IReadOnlyList<Section> Sections);

internal sealed record Section(int Length, IReadOnlyList<(int Start, Chord Chord)> Chords, IReadOnlyDictionary<string, IReadOnlyList<Note>> Parts)
{
    public Chord ChordAt(double time) => Chords.Last(chord => chord.Start <= time).Chord;
}

/// <summary>What a player does at a time of a section: a note, a tone of the chord, or a stroke on the drum.</summary>
internal readonly record struct Note(double Start, double Length, string Name, double Force);
