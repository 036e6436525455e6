using System.Text.Encodings.Web;
using System.Text.Json;

namespace Pelorin.TextPacker;

/// <summary>All texts of one language, from the files of a folder that is named by its code.</summary>
internal sealed class Language(string code, IReadOnlyList<TextLine> texts)
{
    /// <summary>The language that has every text; the others may leave some out.</summary>
    private const string Complete = "en";

    private static readonly JsonSerializerOptions Readable = new()
    {
        WriteIndented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public string Code => code;

    public IReadOnlyList<TextLine> Texts => texts;

    /// <param name="folder">Where its texts are.</param>
    /// <param name="cacheFolder">
    /// Cutscenes, patients and seasons bring their own texts, in the language that has every text: "seasons/seasons.txt" is one of such files.
    /// </param>
    public static Language Read(string folder, string cacheFolder)
    {
        var code = Path.GetFileName(folder);
        var further = code == Complete
            ? Directory.GetDirectories(cacheFolder).Select(place => Path.Combine(place, $"{Path.GetFileName(place)}.txt")).Where(File.Exists)
            : [];
        return new(code, [.. SourceFiles.In(folder, "*.txt").Concat(further).Order(StringComparer.Ordinal).SelectMany(TextLine.ReadAll)]);
    }

    public IEnumerable<Fault> FindFaults(IReadOnlyList<Language> all)
    {
        var known = new Dictionary<string, TextLine>(StringComparer.OrdinalIgnoreCase);
        var complete = all.First(language => language.Code == Complete).Texts
            .Select(text => text.Key).ToHashSet(StringComparer.OrdinalIgnoreCase);
        foreach (var text in texts)
        {
            if (text.Key.Length == 0 || text.Key.Contains(' '))
            {
                yield return text.Fault("A line says \"key = text\", and keys hold no blanks.");
            }
            else if (!known.TryAdd(text.Key, text))
            {
                yield return text.Fault($"\"{text.Key}\" already stands in {known[text.Key].Path}, line {known[text.Key].Line}.");
            }
            else if (!complete.Contains(text.Key))
            {
                yield return text.Fault($"No English text has the key \"{text.Key}\".");
            }
            else if (!HasSoundGaps(text.Text))
            {
                yield return text.Fault("Gaps are written {0}, {1} and so on.");
            }
        }
    }

    public void WriteTo(string folder)
    {
        var sheet = new { content = texts.ToDictionary(text => text.Key, text => text.Text), language = code };
        GameFile.Write(Path.Combine(folder, $"{code}.json"), JsonSerializer.Serialize(sheet, Readable));
    }

    private static bool HasSoundGaps(string text)
    {
        try
        {
            System.Text.CompositeFormat.Parse(text);
            return true;
        }
        catch (FormatException)
        {
            return false;
        }
    }
}
