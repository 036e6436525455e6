namespace Pelorin.Faults;

/// <summary>A line of a file of the content: mostly a word, and what belongs to it.</summary>
public sealed record ContentLine(string File, int Number, string Text)
{
    private static readonly char[] Blanks = [' ', '\t'];

    public string Word => Text.Split(Blanks, 2)[0];

    public string Rest => Text[Word.Length..].TrimStart(Blanks);

    public static IEnumerable<ContentLine> ReadAll(string file) => ReadAll(file, System.IO.File.ReadLines(file));

    /// <summary>Leaves out blank lines, and remarks, which begin with #.</summary>
    public static IEnumerable<ContentLine> ReadAll(string file, IEnumerable<string> lines) =>
        from line in lines.Select((text, index) => new ContentLine(file, index + 1, text.Trim()))
        where line.Text is not ("" or ['#', ..])
        select line;

    /// <summary>Takes the line as "name  value".</summary>
    public void AddTo(Dictionary<string, ContentLine> settings)
    {
        if (Rest == "")
        {
            throw Fault($"\"{Text}\" says nothing.");
        }

        if (!settings.TryAdd(Word, this))
        {
            throw Fault($"\"{Word}\" is there twice.");
        }
    }

    public Fault Fault(string problem) => new(File, Number, problem);
}
