namespace Pelorin.LevelPacker;

/// <summary>The file of a level: lines of settings, "name  value", and below the word "map" the drawing.</summary>
public sealed class LevelText
{
    private const int MapLines = 21;
    private static readonly char[] Blanks = [' ', '\t'];

    private readonly Dictionary<string, (int Line, string Text)> settings = [];

    private LevelText(string path) => Path = path;

    public string Path { get; }

    /// <summary>The signs of each line of the drawing, from the top.</summary>
    public IReadOnlyList<string[]> Map { get; private set; } = [];

    /// <summary>The line of the file in which the drawing begins.</summary>
    public int FirstMapLine { get; private set; }

    public IEnumerable<string> Names => settings.Keys;

    public static LevelText Read(string path)
    {
        var file = new LevelText(path);
        var lines = File.ReadAllLines(path);
        var map = Array.FindIndex(lines, line => line.Trim() == "map");
        if (map < 0)
        {
            throw file.Fault(lines.Length, "A level needs a map.");
        }

        for (var i = 0; i < map; i++)
        {
            file.ReadSetting(i + 1, lines[i].Trim());
        }

        file.FirstMapLine = map + 2;
        file.Map = [.. lines[(map + 1)..].Select(line => line.Split(Blanks, StringSplitOptions.RemoveEmptyEntries))];
        if (file.Map.Count != MapLines)
        {
            throw file.Fault(lines.Length, $"The map has {file.Map.Count} lines. It needs {MapLines}.");
        }

        return file;
    }

    public bool Has(string name) => settings.ContainsKey(name);

    /// <summary>The entries of a setting, which commas part. None if it isn't there.</summary>
    public string[] List(string name) => Has(name) ? settings[name].Text.Split(',', StringSplitOptions.TrimEntries) : [];

    public string Value(string name, string otherwise) => Has(name) ? settings[name].Text : otherwise;

    /// <summary>Writes another value into the file.</summary>
    public void Change(string name, string value)
    {
        var line = settings[name].Line;
        var lines = File.ReadAllLines(Path);
        lines[line - 1] = $"{name,-12} {value}";
        File.WriteAllLines(Path, lines);
        settings[name] = (line, value);
    }

    public Fault Fault(string name, string problem) => Fault(Has(name) ? settings[name].Line : 1, problem);

    public Fault Fault(int line, string problem) => new(Path, line, problem);

    private void ReadSetting(int line, string text)
    {
        if (text is "" or ['#', ..])
        {
            return;
        }

        var parts = text.Split(Blanks, 2, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length < 2)
        {
            throw Fault(line, $"\"{text}\" says nothing.");
        }

        if (!settings.TryAdd(parts[0], (line, parts[1])))
        {
            throw Fault(line, $"\"{parts[0]}\" is there twice.");
        }
    }
}
