/*
 * Reports rows whose number or name an earlier row of the same sheet has. AllChecks goes on to the
 * other checks only if nothing is found here, because some of them put rows into dictionaries by
 * these keys, and ToDictionary throws on a repeated key.
 */
using Pelorin.Payment;

namespace Pelorin.SheetPacker.Checks;

/// <summary>The game finds rows by their numbers and packages by their names. So do the other checks.</summary>
internal static class RowNumbers
{
    public static IEnumerable<Fault> FindFaults(Sheets sheets) =>
    [
        .. GameSheet.All.SelectMany(sheet => FindRepeated(sheets.Of(sheet.RowType), nameof(ConfigItem.Id), row => ((ConfigItem)row.Item).Id)),
        .. FindRepeated(sheets.Of(typeof(RewardTemplate)), nameof(RewardTemplate.Identifier), row => ((RewardTemplate)row.Item).Identifier),
        .. FindRepeated(sheets.Of(typeof(StorePackage)), "packageName", row => ((StorePackage)row.Item).PackageName),
        .. FindRepeated(sheets.Of(typeof(TutorialStepsTemplate)), nameof(TutorialStepsTemplate.Identifier), row => ((TutorialStepsTemplate)row.Item).Identifier),
    ];

    private static IEnumerable<Fault> FindRepeated<TKey>(IReadOnlyList<SheetRow> rows, string column, Func<SheetRow, TKey> key)
    {
        // The first row with a key passes, each later one is a fault: Ids 4, 7, 4, 4 give two. The
        // set fills while the query runs, so the result is good for one pass.
        var known = new HashSet<TKey>();
        return rows.Where(row => !known.Add(key(row))).Select(row => row.Fault(column, $"Another row has the {column} {key(row)} already."));
    }
}
