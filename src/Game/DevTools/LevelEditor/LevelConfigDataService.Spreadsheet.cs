/*
 * Writes the playable levels to a spreadsheet with one sheet for the levels and one for their
 * objectives. OpenAllowPopup asks first, and its yes runs CreateConfigFile, which gives up if a
 * level file was left out. WriteSheets then fills a file beside the old one, which takes its place
 * at the end. The outcome is told through Tell, as with the other actions of this class.
 */
using System.Globalization;
using SpreadCheetah;

namespace Pelorin.LevelEditor;

/// <summary>Hands all levels over as a spreadsheet, in the texts that the game reads.</summary>
public sealed partial class LevelConfigDataService
{
    /// <summary>
    /// The order must match the values that WriteSheets hands to AddRow: nothing compares the two,
    /// so a change in one alone puts values under the wrong heading.
    /// </summary>
    private static readonly string[] LevelColumns =
    [
        "Id", "Name", "ColumnData", "AllowedBubbleColors", "BackgroundName", "AllowedPowerups", "GeneratorConfigs", "AllowedBoosters",
        "AdditionalBubbleConfigs", "TutorialPopupConfig",
    ];

    private static readonly string[] ObjectiveColumns = ["Id", "LevelId", "ObjectiveDataJsonString", "Difficulty"];

    /// <summary>In the folder of the game's data.</summary>
    public static string SpreadsheetPath => Runtime.Platform.Data.PathOf(Path.Combine("LevelTests", "Level.xlsx"));

    public void OpenAllowPopup() => ServiceManager.GetService<PLPopupService>().EnqueuePopup<CreateLevelDataPopup, CreateLevelDataPopupData>(new()
    {
        HeaderText = "Excel überschreiben",
        ContentText = "Willst du wirklich die aktuellen Puzzles abspeichern ? (alte Daten gehen verloren)",
        AllowText = "Ja",
        CancelText = "Nein",
        AllowAction = CreateConfigFile,
    });

    /// <summary>The old file stays until the new one is whole.</summary>
    public void CreateConfigFile()
    {
        // Comes before the look at LeftOut, since GetLevelData checks the levels anew.
        var levels = GetLevelData().Values;
        if (Levels.LeftOut.Select(Path.GetFileName).ToArray() is { Length: > 0 } leftOut)
        {
            Tell($"Nothing was written, since there are faults in {string.Join(", ", leftOut)}.");
            return;
        }

        Write(() =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(SpreadsheetPath)!);
            // The inner block closes the file before it is moved.
            using (var file = File.Create(SpreadsheetPath + ".new"))
            {
                // Write takes a plain Action, so the work is waited for here. GetResult throws the
                // exception itself and not an AggregateException, so that Write still recognises
                // an IOException and tells it.
                WriteSheets(file, levels).AsTask().GetAwaiter().GetResult();
            }

            File.Move(SpreadsheetPath + ".new", SpreadsheetPath, overwrite: true);
            Tell($"All levels are in {SpreadsheetPath}.");
        });
    }

    private static async ValueTask WriteSheets(Stream file, IReadOnlyCollection<LevelConfigStruct> levels)
    {
        await using var spreadsheet = await Spreadsheet.CreateNewAsync(file);
        await spreadsheet.StartWorksheetAsync("Level");
        await AddRow(spreadsheet, LevelColumns);
        foreach (var (level, _) in levels)
        {
            await AddRow(
                spreadsheet,
                Number(level.Id),
                level.Name ?? "",
                level.ColumnData,
                level.AllowedBubbleColors,
                level.BackgroundName,
                level.AllowedPowerups,
                level.GeneratorConfigs,
                level.AllowedBoosters,
                level.AdditionalBubbleConfigs,
                level.TutorialPopupConfig);
        }

        await spreadsheet.StartWorksheetAsync("Objectives");
        await AddRow(spreadsheet, ObjectiveColumns);
        // OfType drops the levels without objectives, so this sheet can have fewer rows than the
        // first.
        foreach (var goals in levels.Select(level => level.Objectives).OfType<ObjectivesTemplate>())
        {
            await AddRow(spreadsheet, Number(goals.Id), Number(goals.LevelId), goals.ObjectiveDataJsonString, Number((int)goals.Difficulty));
        }

        await spreadsheet.FinishAsync();
    }

    /// <summary>
    /// Each value becomes a text cell, numbers too, which is why they pass through Number first.
    /// </summary>
    private static ValueTask AddRow(Spreadsheet spreadsheet, params string[] values) =>
        spreadsheet.AddRowAsync([.. values.Select(value => new DataCell(value))]);

    private static string Number(int number) => number.ToString(CultureInfo.InvariantCulture);
}
