namespace Pelorin.TextPacker;

/// <summary>A line "key = text" of a file.</summary>
internal sealed record TextLine(string Path, int Line, string Key, string Text)
{
    public static IEnumerable<TextLine> ReadAll(string file) =>
        File.ReadLines(file)
            .Select((line, index) => (Line: line.Trim(), Number: index + 1))
            .Where(line => line.Line.Length > 0 && !line.Line.StartsWith('#'))
            .Select(line => Parse(file, line.Number, line.Line));

    public Fault Fault(string problem) => new(Path, Line, problem);

    private static TextLine Parse(string file, int number, string line)
    {
        var parts = line.Split('=', 2, StringSplitOptions.TrimEntries);
        return new(file, number, parts.Length == 2 ? parts[0] : "", parts[^1].Replace("\\n", "\n"));
    }
}
