using Pelorin.Payment;
using Vostrel.Engine.Json;
using Vostrel.Services.Backend;

namespace Pelorin.SheetPacker;

/// <summary>The rows of all sheets with the places that they come from.</summary>
internal sealed class Sheets
{
    /// <summary>Not for the game but for the servers within it: what can be bought with real money, and what friends write.</summary>
    private static readonly (string Name, Type RowType)[] OfServers =
        [("StorePackages", typeof(StorePackage)), ("Letters", typeof(Letter))];

    /// <summary>Sheets that other tools pack from a folder beside the sheets, where the name of a file begins with the number of its row.</summary>
    private static readonly Dictionary<string, string> Folders = new() { ["AnimalTreatments"] = "patients", ["Cutscenes"] = "cutscenes", ["Level"] = "levels" };

    private readonly string sourceFolder;
    private readonly string outputFolder;
    private readonly string? cacheFolder;
    private readonly Dictionary<Type, IReadOnlyList<SheetRow>> rows = [];

    /// <param name="sourceFolder">The sheets as people write them.</param>
    /// <param name="outputFolder">For the packed ones. Some lie there already.</param>
    /// <param name="cacheFolder">In its folders other tools leave further rows, in files with the names of the sheets.</param>
    public Sheets(string sourceFolder, string outputFolder, string? cacheFolder = null)
    {
        this.cacheFolder = cacheFolder;
        this.sourceFolder = sourceFolder;
        this.outputFolder = outputFolder;
        foreach (var sheet in GameSheet.All)
        {
            Read(sheet.Name, sheet.RowType, sheet.NeedsRows);
        }

        Array.ForEach(OfServers, sheet => Read(sheet.Name, sheet.RowType, needsRows: false));
        rows[typeof(HotDealsTemplate)] = DealRounds.Repeat(rows[typeof(HotDealsTemplate)]);
        if (Faults.Count == 0)
        {
            EnterLastIds();
        }
    }

    public List<Fault> Faults { get; } = [];

    public int Count => rows.Values.Sum(sheet => sheet.Count);

    public IEnumerable<(SheetRow Row, T Item)> Of<T>() => rows[typeof(T)].Select(row => (row, (T)row.Item));

    public IReadOnlyList<SheetRow> Of(Type rowType) => rows[rowType];

    public HashSet<TKey> Keys<T, TKey>(Func<T, TKey> key) => [.. Of<T>().Select(row => key(row.Item))];

    /// <summary>Whether it was baked, as a file of its own.</summary>
    public bool HasPicture(string name) => File.Exists(Path.Combine(outputFolder, "../art", $"{name}.png"));

    public void Write()
    {
        foreach (var sheet in GameSheet.All)
        {
            Write(sheet.Name, sheet.RowType);
        }

        Array.ForEach(OfServers, sheet => Write(sheet.Name, sheet.RowType));
    }

    // Counted, so that nobody has to keep the constants in step with the content.
    private void EnterLastIds()
    {
        var constants = Of<GameConstantTemplate>().First().Item;
        var levels = Keys<LevelTemplate, int>(level => level.Id);
        constants.MaxLevelId = LevelOrder.LastOf(levels);
        constants.MaxCutsceneId = Keys<CutsceneTemplate, int>(cutscene => cutscene.Id).Max();
    }

    private void Write(string name, Type rowType) =>
        GameFile.Write(PackedFile(name), JsonText.Write(rows[rowType].Select(row => row.Item).ToList(), JsonRules.OmitNulls));

    private void Read(string name, Type rowType, bool needsRows)
    {
        // Sheets that have no file of their own are packed by another tool.
        var own = Path.Combine(sourceFolder, $"{name}.json");
        var path = File.Exists(own) || !File.Exists(PackedFile(name)) ? own : PackedFile(name);
        rows[rowType] = [];
        if (!File.Exists(path))
        {
            Faults.Add(new(path, 1, "The game can't do without this sheet. One without rows is []."));
            return;
        }

        var files = FindFurther(name).Prepend(path).Select(part => SheetFile.Read(part, rowType)).ToList();
        rows[rowType] = [.. files.SelectMany(file => file.Rows)];
        if (path != own && Folders.TryGetValue(name, out var folder))
        {
            rows[rowType] = NameFiles(rows[rowType], Path.Combine(Path.GetDirectoryName(sourceFolder)!, folder));
        }

        Faults.AddRange(files.SelectMany(file => file.Faults));
        if (needsRows && rows[rowType].Count == 0)
        {
            Faults.Add(new(path, 1, "The game can't be played without a row in here."));
        }
    }

    private IEnumerable<string> FindFurther(string name) => cacheFolder == null
        ? []
        : Directory.GetDirectories(cacheFolder).Order(StringComparer.Ordinal).Select(folder => Path.Combine(folder, $"{name}.json")).Where(File.Exists);

    /// <summary>Lets the rows name the files that people have written, not what was packed of them.</summary>
    private static IReadOnlyList<SheetRow> NameFiles(IReadOnlyList<SheetRow> packed, string folder)
    {
        var files = Directory.Exists(folder) ? Directory.GetFiles(folder, "*-*.txt", SearchOption.AllDirectories) : [];
        var byNumber = files.ToLookup(file => int.TryParse(Path.GetFileName(file).Split('-')[0], out var number) ? number : -1);
        return [.. packed.Select(row => byNumber[((ConfigItem)row.Item).Id].FirstOrDefault() is { } file ? new SheetRow(file, 1, row.Item) : row)];
    }

    private string PackedFile(string name) => Path.Combine(outputFolder, $"{name}.json");
}
