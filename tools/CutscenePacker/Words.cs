/*
 * Cuts a line into words and reads them from left to right, with next as the only state that
 * changes. Methods that begin with Try or end with OrNone leave the position alone if the word
 * does not fit, so the caller can try something else; the others throw a Fault with path and line.
 * A caller that has read its part calls End, which refuses what is left.
 */
using System.Globalization;

namespace Pelorin.CutscenePacker;

/// <summary>A line of a cutscene, read from its start word by word.</summary>
internal sealed class Words(string path, int line, string text)
{
    /// <summary>
    /// Commas part words like spaces do, and empty words are dropped, so each word has a first
    /// character to look at.
    /// </summary>
    private readonly string[] words = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
    private int next;

    public bool AtEnd => next == words.Length;

    /// <summary>What is still to be read.</summary>
    public string Rest => string.Join(' ', words[next..]);

    public Fault Fault(string problem) => new(path, line, problem);

    public string Take(string what) => AtEnd ? throw Fault($"Here the line needs {what}.") : words[next++];

    /// <summary>Takes the next words if they are these.</summary>
    public bool TryAll(params ReadOnlySpan<string> expected)
    {
        if (!words.AsSpan(next).StartsWith(expected))
        {
            return false;
        }

        next += expected.Length;
        return true;
    }

    public Words Expect(string word) => TryAll(word) ? this : throw Fault($"Here the line needs the word \"{word}\".");

    public float Number(string what) =>
        Take(what) is var word && float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && number >= 0
            ? number
            : throw Fault($"\"{word}\" is not {what}.");

    /// <summary>
    /// NumberStyles.None allows digits only: "07" gives 7, while "-1", "1.5" and numbers too large
    /// for an int are refused.
    /// </summary>
    public int Count(string what) => Take(what) is var word && int.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw Fault($"\"{word}\" is not {what}.");

    /// <summary>"in 0.5", or the usual time.</summary>
    public float Seconds(float usual) => TryAll("in") ? Number("a number of seconds") : usual;

    public T Choice<T>() where T : struct, Enum => ChoiceOrNone<T>() ?? throw Fault(
        $"Here the line needs one of these: {string.Join(", ", Enum.GetNames<T>())}.");

    public T? ChoiceOrNone<T>() where T : struct, Enum
    {
        // Enum.TryParse would also accept digits as a value, so a word has to begin with a letter;
        // a number stays for the next reader.
        if (AtEnd || !char.IsLetter(words[next][0]) || !Enum.TryParse<T>(words[next], ignoreCase: true, out var value))
        {
            return null;
        }

        next++;
        return value;
    }

    public void End()
    {
        if (!AtEnd)
        {
            throw Fault($"\"{Rest}\" has no meaning here.");
        }
    }
}
