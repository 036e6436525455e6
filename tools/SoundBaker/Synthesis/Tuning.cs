namespace Pelorin.SoundBaker.Synthesis;

/// <summary>Everything is tuned to one scale, C D E G A, so that any two sounds fit.</summary>
internal static class Tuning
{
    private static readonly int[] Scale = [0, 2, 4, 7, 9];

    /// <summary>The frequency of a note by name, like "C4" or "G5".</summary>
    public static double Hz(string note) => Hz(Semitone(note));

    /// <summary>The note that lies a number of scale steps above (or below) a note of the scale.</summary>
    public static double Hz(string note, int steps)
    {
        var semitone = Semitone(note);
        var place = Array.IndexOf(Scale, semitone % 12) + steps;
        var octave = (int)Math.Floor(place / 5.0);
        return Hz((semitone / 12 + octave) * 12 + Scale[place - octave * 5]);
    }

    /// <summary>The next lower note of the scale.</summary>
    public static int StepBelow(int semitone)
    {
        do
        {
            semitone--;
        }
        while (!Scale.Contains(semitone % 12));
        return semitone;
    }

    /// <summary>Semitones above C0.</summary>
    public static int Semitone(string note) => (note[0] switch
    {
        'C' => 0,
        'D' => 2,
        'E' => 4,
        'F' => 5,
        'G' => 7,
        'A' => 9,
        'B' => 11,
        _ => throw new FormatException($"There is no note {note}."),
    }) + 12 * (note[1] - '0');

    public static double Hz(double semitone) => 440 * Math.Pow(2, (semitone - 57) / 12);
}
