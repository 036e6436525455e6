namespace Pelorin.CutscenePacker;

/// <summary>The file of a cutscene: lines of settings, "name  value", and below the word "play" what happens.</summary>
internal sealed class CutsceneText
{
    private static readonly char[] Blanks = [' ', '\t'];

    private readonly Dictionary<string, (int Line, string Text)> settings = [];
    private readonly List<(int Line, string Text)> directions = [];

    private CutsceneText(string path) => Path = path;

    public string Path { get; }

    public IReadOnlyList<(int Line, string Text)> Directions => directions;

    public static CutsceneText Read(string path)
    {
        var file = new CutsceneText(path);
        var plays = false;
        foreach (var (index, line) in File.ReadLines(path).Select(line => line.Trim()).Index())
        {
            if (line is "" or ['#', ..])
            {
                continue;
            }

            if (plays)
            {
                file.directions.Add((index + 1, line));
            }
            else if (line == "play")
            {
                plays = true;
            }
            else
            {
                file.ReadSetting(index + 1, line);
            }
        }

        return file;
    }

    public string Take(string name, string? otherwise = null) =>
        settings.Remove(name, out var setting) ? setting.Text : otherwise ?? throw Fault(1, $"A cutscene needs a line \"{name}\".");

    public int TakeNumber(string name, int otherwise)
    {
        var line = settings.GetValueOrDefault(name).Line;
        return int.TryParse(Take(name, $"{otherwise}"), out var number) && number >= 0 ? number : throw Fault(line, $"\"{name}\" is a number.");
    }

    public IReadOnlyList<int> TakeNumbers(string name)
    {
        var line = settings.GetValueOrDefault(name).Line;
        return [.. Take(name, "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(word => int.TryParse(word, out var number) ? number : throw Fault(line, $"\"{name}\" are numbers, parted by commas."))];
    }

    public void RefuseOthers()
    {
        foreach (var (name, setting) in settings)
        {
            throw Fault(setting.Line, $"\"{name}\" has no meaning here.");
        }
    }

    public Fault Fault(int line, string problem) => new(Path, Math.Max(line, 1), problem);

    private void ReadSetting(int line, string text)
    {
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
