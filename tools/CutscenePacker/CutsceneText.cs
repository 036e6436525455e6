/*
 * Splits a cutscene file at its "play" line and hands out the settings above it. Take, TakeNumber
 * and TakeNumbers remove what they return, so a setting can be taken once, and RefuseOthers,
 * called last, finds those that nobody asked for. The directions below "play" are kept in order
 * for Script to read.
 */
namespace Pelorin.CutscenePacker;

/// <summary>The file of a cutscene: lines of settings, "name  value", and below the word "play" what happens.</summary>
internal sealed class CutsceneText
{
    private readonly Dictionary<string, ContentLine> settings = [];
    /// <summary>
    /// Kept apart from the settings, since those are removed when taken and a later fault still
    /// needs the line.
    /// </summary>
    private readonly Dictionary<string, int> lines = [];
    private readonly List<ContentLine> directions = [];

    private CutsceneText(string path) => Path = path;

    public string Path { get; }

    public IReadOnlyList<ContentLine> Directions => directions;

    public static CutsceneText Read(string path)
    {
        var file = new CutsceneText(path);
        var lines = ContentLine.ReadAll(path).ToList();
        var play = lines.FindIndex(line => line.Text == "play");
        if (play < 0)
        {
            throw file.Fault(1, "A cutscene needs a line \"play\", and below it what happens.");
        }

        foreach (var line in lines[..play])
        {
            line.AddTo(file.settings);
            file.lines[line.Word] = line.Number;
        }

        file.directions.AddRange(lines[(play + 1)..]);
        return file;
    }

    /// <summary>Where a setting stands, or the first line if it was left out.</summary>
    public int LineOf(string name) => lines.GetValueOrDefault(name, 1);

    public string Take(string name, string? otherwise = null) =>
        settings.Remove(name, out var setting) ? setting.Rest : otherwise ?? throw Fault(1, $"A cutscene needs a line \"{name}\".");

    /// <summary>
    /// The default is parsed like a written value, so it must not be negative either.
    /// </summary>
    public int TakeNumber(string name, int otherwise) =>
        int.TryParse(Take(name, $"{otherwise}"), out var number) && number >= 0 ? number : throw Fault(LineOf(name), $"\"{name}\" is a number.");

    /// <summary>
    /// A missing setting gives an empty list, and "3, 5," gives 3 and 5. The list is filled at
    /// once, so a bad word throws here and not at a later use.
    /// </summary>
    public IReadOnlyList<int> TakeNumbers(string name) =>
    [
        .. Take(name, "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(word => int.TryParse(word, out var number) ? number : throw Fault(LineOf(name), $"\"{name}\" are numbers, parted by commas.")),
    ];

    public void RefuseOthers()
    {
        foreach (var setting in settings.Values)
        {
            throw setting.Fault($"\"{setting.Word}\" has no meaning here.");
        }
    }

    public Fault Fault(int line, string problem) => new(Path, Math.Max(line, 1), problem);
}
