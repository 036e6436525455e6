/*
 * Turns the text file of one season into its first day, its texts and the presents it has of its
 * own. Objects come from Read alone: it gives each line to Take and then calls Check, which
 * refuses a season without a day, a text or a picture. After that, begins is set and texts holds
 * each key of Texts, and the public members count on it.
 */
using System.Globalization;

namespace Pelorin.SeasonPacker;

/// <summary>A season as it is written down, without a year.</summary>
internal sealed class Season
{
    private static readonly string[] Texts = ["title", "start", "end"];
    private static readonly string[] Pictures = ["currency", "medal", "panel", "ribbon", "scene"];

    private readonly Dictionary<int, Presents> own = [];
    private readonly Dictionary<string, string> texts = [];
    private readonly string file;
    private DateTime? begins;

    private Season(string file) => this.file = file;

    public string Name => Path.GetFileNameWithoutExtension(file);

    /// <summary>
    /// Keys carry the name of the file: "spring.txt" gives popup_seasonpass_spring_title, then
    /// _start and _end.
    /// </summary>
    public IEnumerable<KeyValuePair<string, string>> TextsByKey =>
        Texts.Select(text => KeyValuePair.Create($"popup_seasonpass_{Name}_{text}", texts[text]));

    public static Season Read(string file, string artFolder)
    {
        var season = new Season(file);
        foreach (var line in ContentLine.ReadAll(file))
        {
            season.Take(line);
        }

        season.Check(artFolder);
        return season;
    }

    /// <summary>
    /// The year that begins was parsed with is dropped, since a season comes back on the same day
    /// each year.
    /// </summary>
    public DateTime BeginsIn(int year) => new(year, begins!.Value.Month, begins.Value.Day, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Own presents go before those of the ladder. When neither has any, the fault points to the
    /// line of the ladder.
    /// </summary>
    public Presents PresentsOf(Rank rank, int number) => own.GetValueOrDefault(number) ?? rank.Presents
        ?? throw rank.Line.Fault($"{Name}.txt has no presents of its own for rank {number}.");

    private void Take(ContentLine line)
    {
        if (int.TryParse(line.Word, out var rank))
        {
            own[rank] = Presents.Parse(line, line.Rest);
        }
        else if (line.Word == "begins")
        {
            begins = DateTime.TryParseExact(line.Rest, "d MMMM", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)
                ? day
                : throw line.Fault("A day is written \"1 March\".");
        }
        else if (!Texts.Contains(line.Word) || !texts.TryAdd(line.Word, line.Rest))
        {
            // TryAdd keeps the first text and returns false for a second one, which so ends here
            // like an unknown word.
            throw line.Fault($"\"{line.Word}\" has no meaning here, or is there twice.");
        }
    }

    private void Check(string artFolder)
    {
        var missing = begins == null ? "begins" : Array.Find(Texts, text => !texts.ContainsKey(text));
        if (missing != null)
        {
            throw new Fault(file, 1, $"The season has no line \"{missing}\".");
        }

        foreach (var picture in Pictures.Select(picture => Path.Combine(artFolder, Name, $"{picture}.svg")))
        {
            if (!File.Exists(picture))
            {
                throw new Fault(file, 1, $"The season lacks the picture {Path.GetRelativePath(Path.Combine(artFolder, "../.."), picture)}.");
            }
        }
    }
}
