/*
 * Turns a score file into a Score in two passes. Read first gathers settings, sections and the
 * order of play, keeping the line of each player as raw text with its number. Build then parses
 * chords and notes section by section, once the settings are final. Errors carry lineNumber, which
 * counts up in the first pass and is set back by Bars in the second.
 */
using System.Globalization;

namespace Pelorin.SoundBaker.Music;

/// <summary>Reads the text form that content/README.md explains.</summary>
internal sealed class ScoreReader(string file)
{
    private const string ChordsLine = "chords";

    private readonly Dictionary<string, Dictionary<string, Line>> sections = [];
    private readonly Dictionary<string, double> settings = new() { ["tempo"] = 100, ["beats"] = 4, ["swing"] = 50 };
    private string[] order = [];
    private int lineNumber;

    private readonly record struct Line(int Number, string Text);

    /// <summary>
    /// Beats are cut to a whole number before doubling: 3 gives 6 eighths.
    /// </summary>
    private int EighthsPerBar => (int)settings["beats"] * 2;

    public Score Read()
    {
        if (!File.Exists(file))
        {
            throw new Fault(file, 1, "the game plays this music, but there is no score of it");
        }

        var section = new Dictionary<string, Line>();
        foreach (var text in File.ReadLines(file))
        {
            lineNumber++;
            // Splits at the first space only, so the rest of the line stays whole for its own
            // parser.
            var words = text.Split('#')[0].Trim().Split(' ', 2, StringSplitOptions.TrimEntries);
            switch (words)
            {
                case [""]:
                    break;
                case ["section", var names]:
                    section = Begin(names.Split(" like "));
                    break;
                case ["play", var names]:
                    order = ReadOrder(names);
                    break;
                // Stands before the general case, so a setting is not taken for a player. It holds
                // for the whole score, wherever it is written.
                case [var name, var value] when settings.ContainsKey(name):
                    settings[name] = Number(value);
                    break;
                case [var name, var line]:
                    section[name] = new(lineNumber, line);
                    break;
                default:
                    throw Error($"'{words[0]}' needs something behind it");
            }
        }

        if (order is [])
        {
            throw Error("a score ends with what is played, such as play A A2");
        }

        return new(settings["tempo"], settings["swing"] / 100, EighthsPerBar, [.. order.Select(Build)]);
    }

    /// <summary>
    /// The copy lets a section replace lines of its model without touching the model. Copied lines
    /// keep their numbers, so an error points to where the text stands.
    /// </summary>
    private Dictionary<string, Line> Begin(string[] names) => sections[names[0]] = names switch
    {
        [_] => [],
        [_, var model] when sections.TryGetValue(model, out var lines) => new(lines),
        _ => throw Error($"there is no section {names[1]} yet"),
    };

    private string[] ReadOrder(string text)
    {
        var names = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        foreach (var name in names)
        {
            // A section has to stand above the play line that names it, with its chords.
            if (!sections.TryGetValue(name, out var lines))
            {
                throw Error($"there is no section {name} yet");
            }

            if (!lines.ContainsKey(ChordsLine))
            {
                throw Error($"section {name} has no chords");
            }
        }

        return names;
    }

    private Section Build(string name)
    {
        var lines = sections[name];
        var bars = Bars(lines[ChordsLine]).ToArray();
        // ToArray matters here: chords have to be looked up while lineNumber is still at their
        // line, before Notes moves it.
        var chords = bars.SelectMany(Chords).ToArray();
        // The chords line alone sets the length: 4 bars of 8 make 32 eighths.
        var length = bars.Length * EighthsPerBar;
        var parts = lines.Where(line => line.Key != ChordsLine).ToDictionary(line => line.Key, line => Notes(line.Key, line.Value, length));
        return new(length, chords, parts);
    }

    /// <summary>
    /// Chords share a bar in whole eighths: three in a bar of 8 start at 0, 2 and 5. The first of a
    /// section starts at 0, so ChordAt finds one for any time from there on.
    /// </summary>
    private IEnumerable<(int Start, Chord Chord)> Chords(string[] bar, int index) => bar.Select((name, place) =>
        (index * EighthsPerBar + place * EighthsPerBar / bar.Length, Chord.Read(name) ?? throw Error($"there is no chord {name}")));

    /// <summary>A line that is shorter than its section starts again.</summary>
    private IReadOnlyList<Note> Notes(string player, Line line, int length)
    {
        var notes = new List<Note>();
        var bars = Bars(line).ToArray();
        for (var barStart = 0; barStart < length; barStart += EighthsPerBar)
        {
            var time = 0.0;
            foreach (var word in bars[barStart / EighthsPerBar % bars.Length])
            {
                var note = ReadNote(player, word, barStart + time);
                time += note.Length;
                // A ~ lengthens the last note, even across a bar line: C4 ~*2 becomes one note of
                // 3 eighths. With no note before it, it only takes up time, like a rest.
                if (note.Name == "~" && notes.Count > 0)
                {
                    notes[^1] = notes[^1] with { Length = notes[^1].Length + note.Length };
                }
                else if (note.Name is not ("-" or "~"))
                {
                    notes.Add(note);
                }
            }

            // The margin lets rounded fractions through: three notes of *0.3333 make 0.9999
            // instead of 1.
            if (Math.Abs(time - EighthsPerBar) > 0.001)
            {
                throw Error($"bar {barStart / EighthsPerBar % bars.Length + 1} has {time} eighths instead of {EighthsPerBar}");
            }
        }

        return notes;
    }

    private Note ReadNote(string player, string word, double start)
    {
        var parts = word.Split('*');
        // The word 1+3!*2 gives the name 1+3, force 1.2 and length 2.
        var force = parts[0].LastOrDefault() switch { '!' => 1.2, '?' => 0.55, _ => 1 };
        var name = parts[0].TrimEnd('!', '?');
        if (name is not ("-" or "~") && !Band.CanPlay(player, name))
        {
            throw Error($"{player} can't play '{name}'");
        }

        return new(start, parts.Length > 1 ? Number(parts[1]) : 1, name, force);
    }

    private IEnumerable<string[]> Bars(Line line)
    {
        // Set at once, while the bars are split only when the caller goes through them; callers do
        // so before they ask for another line.
        lineNumber = line.Number;
        return line.Text.Split('|').Select(bar => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries) is { Length: > 0 } words
            ? words
            : throw Error("a bar is empty"));
    }

    /// <summary>
    /// The test above 0 also refuses NaN, and keeps the tempo fit to divide by. The decimal mark is
    /// a point whatever the culture of the machine.
    /// </summary>
    private double Number(string text) => double.TryParse(text, CultureInfo.InvariantCulture, out var number) && number > 0
        ? number
        : throw Error($"'{text}' is not a number above 0");

    private Fault Error(string message) => new(file, lineNumber, message);
}
