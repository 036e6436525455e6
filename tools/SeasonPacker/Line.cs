/*
 * Splits a text file into lines of a first word and the rest, leaving out empty lines and those
 * that start with #.
 */
namespace Pelorin.SeasonPacker;

/// <summary>A line of a file: a word, and what belongs to it.</summary>
internal sealed record Line(string File, int Number, string Word, string Rest)
{
    /// <summary>
    /// Numbers are given before lines are left out, so faults point to the right place in the file.
    /// </summary>
    public static IReadOnlyList<Line> ReadAll(string file) =>
    [
        .. from line in System.IO.File.ReadLines(file).Select((text, index) => (Text: text.Trim(), Number: index + 1))
           where line.Text.Length > 0 && !line.Text.StartsWith('#')
           let parts = line.Text.Split(' ', 2, StringSplitOptions.TrimEntries)
           select new Line(file, line.Number, parts[0], parts.ElementAtOrDefault(1) ?? ""),
    ];

    public Fault Fault(string problem) => new(File, Number, problem);
}
