/*
 * Reads the sheets in GameSheet.All, gathers their faults, and writes them to the output folder
 * only if there are none. Rows are kept by row type, so each sheet needs a type of its own. A
 * missing file leaves no entry there, which is why the later steps, which look up types directly,
 * run only without faults.
 */
using Vostrel.Engine.Json;

namespace Pelorin.SheetPacker;

/// <summary>All sheets of the game, from their files to what is shipped.</summary>
internal sealed class SheetPack(string sourceFolder, string outputFolder)
{
    private readonly List<Fault> faults = [];
    private readonly Dictionary<Type, IReadOnlyList<SheetRow>> rows = [];

    public IReadOnlyList<Fault> Faults => faults;

    public IReadOnlyList<Fault> Run()
    {
        foreach (var sheet in GameSheet.All)
        {
            Read(sheet);
        }

        if (faults.Count == 0)
        {
            // Changes the constants row in place, so it has to come before WriteSheets, which
            // writes that same object.
            EnterLastIds();
            WriteSheets();
        }

        return faults;
    }

    private void Read(GameSheet sheet)
    {
        var file = SourceOf(sheet);
        if (!File.Exists(file))
        {
            faults.Add(new(file, 1, "The game can't do without this sheet. One without rows is []."));
            return;
        }

        var read = SheetFile.Read(file, sheet.RowType);
        rows[sheet.RowType] = read.Rows;
        faults.AddRange(read.Faults);
    }

    /// <summary>Sheets that have no file of their own are packed by another tool.</summary>
    private string SourceOf(GameSheet sheet)
    {
        var own = Path.Combine(sourceFolder, $"{sheet.Name}.json");
        var packed = Path.Combine(outputFolder, $"{sheet.Name}.json");
        // The file that people write wins over the packed one. If neither exists, the fault names
        // the one they would have to write.
        return File.Exists(own) || !File.Exists(packed) ? own : packed;
    }

    private IEnumerable<T> ItemsOf<T>() where T : ConfigItem => rows[typeof(T)].Select(row => (T)row.Item);

    /// <summary>
    /// Levels count up to the first gap, cutscenes up to the highest number: from 1, 2, 3, 5 comes
    /// 3 for levels but 5 for cutscenes. Without any, both are 0.
    /// </summary>
    private void EnterLastIds() => LastIds.Enter(
        ItemsOf<GameConstantTemplate>().First(),
        ItemsOf<LevelTemplate>().Select(level => level.Id).ToHashSet(),
        ItemsOf<CutsceneTemplate>().Select(cutscene => cutscene.Id).ToHashSet());

    private void WriteSheets()
    {
        foreach (var sheet in GameSheet.All)
        {
            var items = rows[sheet.RowType].Select(row => (object)row.Item).ToList();
            // A sheet that SourceOf found in the output folder is written over its own source
            // here, which works because Run has read all files by then.
            File.WriteAllText(Path.Combine(outputFolder, $"{sheet.Name}.json"), JsonText.Write(items));
        }

        Console.WriteLine($"Sheets: {rows.Values.Sum(sheet => sheet.Count)} rows in {rows.Count} sheets");
    }
}
