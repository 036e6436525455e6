namespace Pelorin.LevelFiles;

/// <summary>
/// The file of a level: lines of settings, "name  value", and below the word "map" the drawing. A change touches only the
/// setting or the sign that it is for; remarks and spacing stay.
/// </summary>
public sealed class LevelText
{
    public const int MapLines = 21;

    /// <summary>The order in which settings are usually written.</summary>
    private static readonly string[] Order =
        ["name", "difficulty", "background", "lesson", "colors", "powerups", "boosters", "generator", "goals"];

    private static readonly char[] Blanks = [' ', '\t', '\r', '\uFEFF'];

    private readonly Dictionary<string, ContentLine> settings = [];
    private readonly List<string> lines;

    public LevelText(string path, string content)
    {
        Path = path;
        lines = [.. content.Split('\n')];
        Read();
    }

    /// <summary>The name of the file begins with the number of the level.</summary>
    public string Path
    {
        get;
        set => (field, Id) = (value, ReadId(value));
    }

    public int Id { get; private set; }

    public string Content => string.Join('\n', lines);

    /// <summary>The signs of each line of the drawing, from the top.</summary>
    public IReadOnlyList<string[]> Map { get; private set; } = [];

    /// <summary>The line of the file in which the drawing begins.</summary>
    public int FirstMapLine { get; private set; }

    public IEnumerable<string> Names => settings.Keys;

    public static LevelText Read(string path) => new(path, File.ReadAllText(path));

    public bool Has(string name) => settings.ContainsKey(name);

    /// <summary>The entries of a setting, which commas part. None if it isn't there.</summary>
    public string[] List(string name) => Has(name) ? settings[name].Rest.Split(',', StringSplitOptions.TrimEntries) : [];

    public string Value(string name, string otherwise) => Has(name) ? settings[name].Rest : otherwise;

    /// <summary>Writes another value. None takes the setting away.</summary>
    public void Change(string name, string? value)
    {
        if (Has(name))
        {
            var (line, old) = (settings[name].Number, settings[name].Rest);
            if (value == old)
            {
                return;
            }

            if (string.IsNullOrEmpty(value))
            {
                lines.RemoveAt(line - 1);
            }
            else
            {
                var start = lines[line - 1].IndexOf(old, lines[line - 1].IndexOf(name, StringComparison.Ordinal) + name.Length, StringComparison.Ordinal);
                lines[line - 1] = lines[line - 1].Remove(start, old.Length).Insert(start, value);
            }
        }
        else if (!string.IsNullOrEmpty(value))
        {
            var before = Order.TakeWhile(other => other != name).Where(Has).Select(other => settings[other].Number).DefaultIfEmpty(0).Max();
            lines.Insert(before, $"{name,-12} {value}{(lines[0].EndsWith('\r') ? "\r" : "")}");
        }

        Read();
    }

    /// <summary>Writes another sign into the drawing. Its neighbours stay where they are as long as there is room.</summary>
    public void ChangeSign(int mapLine, int index, string sign)
    {
        var line = lines[FirstMapLine - 1 + mapLine];
        var start = 0;
        for (var i = 0; ; i++)
        {
            start += line[start..].TakeWhile(Blanks.Contains).Count();
            if (i == index)
            {
                break;
            }

            start += Map[mapLine][i].Length;
        }

        var old = Map[mapLine][index];
        var rest = line[(start + old.Length)..];
        var blanks = rest.Length - rest.TrimStart(' ').Length;
        if (blanks > 0 && blanks < rest.TrimEnd('\r').Length)
        {
            rest = new string(' ', Math.Max(1, blanks + old.Length - sign.Length)) + rest[blanks..];
        }

        lines[FirstMapLine - 1 + mapLine] = line[..start] + sign + rest;
        Map[mapLine][index] = sign;
    }

    public void Save() => File.WriteAllText(Path, Content);

    public Fault Fault(string name, string problem) => Fault(Has(name) ? settings[name].Number : 1, problem);

    public Fault Fault(int line, string problem) => new(Path, line, problem);

    private static int ReadId(string path) => int.TryParse([.. System.IO.Path.GetFileName(path).TakeWhile(char.IsAsciiDigit)], out var id)
        ? id
        : throw new Fault(path, 1, "The name of the file has to begin with the number of the level.");

    private void Read()
    {
        settings.Clear();
        var count = lines[^1] == "" ? lines.Count - 1 : lines.Count;
        var map = lines.FindIndex(line => line.Trim() == "map");
        if (map < 0)
        {
            throw Fault(count, "A level needs a map.");
        }

        foreach (var line in ContentLine.ReadAll(Path, lines.Take(map)))
        {
            line.AddTo(settings);
        }

        FirstMapLine = map + 2;
        Map = [.. lines[(map + 1)..count].Select(line => line.Split(Blanks, StringSplitOptions.RemoveEmptyEntries))];
        if (Map.Count != MapLines)
        {
            throw Fault(count, $"The map has {Map.Count} lines. It needs {MapLines}.");
        }
    }
}
