using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pelorin.ArtBaker;

/// <summary>What was written for each sheet, so that the next build leaves unchanged ones alone.</summary>
internal sealed class SheetRecords
{
    public static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web)
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
    };

    private readonly ConcurrentDictionary<string, SortedDictionary<string, Sprite>> sheets = new();

    public IEnumerable<KeyValuePair<string, Sprite>> Sprites =>
        sheets.Values.SelectMany(sheet => sheet).OrderBy(sprite => sprite.Key, StringComparer.Ordinal);

    public void Add(Sheet sheet, SortedDictionary<string, Sprite> sprites) => sheets[KeyOf(sheet)] = sprites;

    /// <summary>False where the sheet has changed or its images are gone.</summary>
    public bool TakeOver(SheetRecords earlier, Sheet sheet, string outputFolder)
    {
        if (!earlier.sheets.TryGetValue(KeyOf(sheet), out var sprites) || !sprites.Values.All(sprite => File.Exists(Path.Combine(outputFolder, sprite.Sheet))))
        {
            return false;
        }

        Add(sheet, sprites);
        return true;
    }

    public static SheetRecords Load(string folder)
    {
        var records = new SheetRecords();
        if (!File.Exists(PathIn(folder)))
        {
            return records;
        }

        try
        {
            var saved = JsonSerializer.Deserialize<Dictionary<string, SortedDictionary<string, Sprite>>>(File.ReadAllText(PathIn(folder)), Json)!;
            foreach (var (sheet, sprites) in saved)
            {
                records.sheets[sheet] = sprites;
            }
        }
        catch (JsonException)
        {
            // The last build was interrupted while it wrote them, so this one writes every sheet.
        }

        return records;
    }

    public void Save(string folder) => File.WriteAllText(PathIn(folder), JsonSerializer.Serialize(sheets, Json));

    private static string KeyOf(Sheet sheet) => $"{sheet.Name} {sheet.ContentKey}";

    private static string PathIn(string folder) => Path.Combine(folder, "sheets.json");
}
