/*
 * Reads texts with their file and line, so that a fault can point to its place.
 */
namespace Pelorin.TextPacker;

/// <summary>A line "key = text" of a file.</summary>
internal sealed record TextLine(string Path, int Line, string Key, string Text)
{
    /// <summary>
    /// Only the first "=" splits: "a = b = c" has the text "b = c". Without one the key is empty,
    /// which FindFaults reports.
    /// </summary>
    public static IEnumerable<TextLine> ReadAll(string file) =>
        from line in ContentLine.ReadAll(file)
        let parts = line.Text.Split('=', 2, StringSplitOptions.TrimEntries)
        select new TextLine(file, line.Number, parts.Length == 2 ? parts[0] : "", parts[^1].Replace("\\n", "\n"));

    public Fault Fault(string problem) => new(Path, Line, problem);
}
