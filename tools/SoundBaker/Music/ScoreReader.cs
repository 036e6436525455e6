using System.Globalization;

namespace Pelorin.SoundBaker.Music;

/// <summary>Reads the text form that content/README.md explains.</summary>
internal sealed class ScoreReader(string file)
{
    private readonly Dictionary<string, Dictionary<string, Line>> _sections = [];
    private readonly Dictionary<string, double> _settings = new() { ["tempo"] = 100, ["beats"] = 4, ["swing"] = 50 };
    private string[] _order = [];
    private int _number;

    private readonly record struct Line(int Number, string Text);

    private int EighthsPerBar => (int)_settings["beats"] * 2;

    public Score Read()
    {
        var section = new Dictionary<string, Line>();
        foreach (var text in File.ReadLines(file))
        {
            _number++;
            var words = text.Split('#')[0].Trim().Split(' ', 2, StringSplitOptions.TrimEntries);
            switch (words)
            {
                case [""]:
                    break;
                case ["section", var names]:
                    section = Begin(names.Split(" like "));
                    break;
                case ["play", var order]:
                    _order = order.Split(' ', StringSplitOptions.RemoveEmptyEntries);
                    break;
                case [var name, var value] when _settings.ContainsKey(name):
                    _settings[name] = Number(value);
                    break;
                case [var name, var line]:
                    section[name] = new(_number, line);
                    break;
                default:
                    throw Error($"'{words[0]}' needs something behind it");
            }
        }

        return new(_settings["tempo"], _settings["swing"] / 100, EighthsPerBar, [.. _order.Select(Build)]);
    }

    private Dictionary<string, Line> Begin(string[] names) => _sections[names[0]] = names switch
    {
        [_] => [],
        [_, var model] when _sections.TryGetValue(model, out var lines) => new(lines),
        _ => throw Error($"there is no section {names[1]} yet"),
    };

    private Section Build(string name)
    {
        if (!_sections.TryGetValue(name, out var lines))
            throw Error($"there is no section {name}");
        if (!lines.TryGetValue("chords", out var chords))
            throw Error($"section {name} has no chords");

        var bars = Bars(chords).ToArray();
        var length = bars.Length * EighthsPerBar;
        var parts = lines.Where(line => line.Key != "chords").ToDictionary(line => line.Key, line => Notes(line.Key, line.Value, length));
        return new(length, [.. bars.SelectMany(Chords)], parts);
    }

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
                if (note.Name == "~")
                    notes[^1] = notes[^1] with { Length = notes[^1].Length + note.Length };
                else if (note.Name != "-")
                    notes.Add(note);
            }

            if (Math.Abs(time - EighthsPerBar) > 0.001)
                throw Error($"bar {barStart / EighthsPerBar % bars.Length + 1} has {time} eighths instead of {EighthsPerBar}");
        }

        return notes;
    }

    private Note ReadNote(string player, string word, double start)
    {
        var parts = word.Split('*');
        var force = parts[0][^1] switch { '!' => 1.2, '?' => 0.55, _ => 1 };
        var name = parts[0].TrimEnd('!', '?');
        if (name is not ("-" or "~") && !Band.CanPlay(player, name))
            throw Error($"{player} can't play '{name}'");
        return new(start, parts.Length > 1 ? Number(parts[1]) : 1, name, force);
    }

    private IEnumerable<string[]> Bars(Line line)
    {
        _number = line.Number;
        return line.Text.Split('|').Select(bar => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries));
    }

    private double Number(string text) => double.TryParse(text, CultureInfo.InvariantCulture, out var number) && number > 0
        ? number
        : throw Error($"'{text}' is not a number above 0");

    private ScoreException Error(string message) => new(file, _number, message);
}
