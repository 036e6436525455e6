namespace Pelorin.SheetPacker.Checks;

internal static class AllChecks
{
    /// <summary>Rows that can't be read, or told apart, come first: what refers to them can't be judged.</summary>
    public static IReadOnlyList<Fault> FindFaults(Sheets sheets, string packedTexts) =>
        sheets.Faults.Count > 0 ? sheets.Faults
        : RowNumbers.FindFaults(sheets).ToList() is { Count: > 0 } repeated ? repeated
        :
        [
            .. References.FindFaults(sheets),
            .. Levels.FindFaults(sheets),
            .. Events.FindFaults(sheets),
            .. Prices.FindFaults(sheets),
            .. Deals.FindFaults(sheets),
            .. Texts.FindFaults(sheets, packedTexts),
            .. Letters.FindFaults(sheets),
        ];
}
