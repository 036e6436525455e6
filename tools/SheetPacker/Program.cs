using Pelorin.SheetPacker;
using Pelorin.SheetPacker.Checks;

if (args is not ["bake", var source, var output, var cache])
{
    Console.Error.WriteLine("usage: SheetPacker bake SHEETS OUTPUT CACHE   packs the sheets of the game, with rows that other tools have left in folders beside CACHE, and checks what they refer to");
    return 2;
}

var sheets = new Sheets(source, output, Path.Combine(cache, ".."));
var faults = AllChecks.FindFaults(sheets, Path.Combine(output, "../texts/en.json"));
foreach (var fault in faults)
{
    Console.Error.WriteLine(fault);
}

if (faults.Count > 0)
{
    return 1;
}

sheets.Write();
Console.WriteLine($"Sheets: {sheets.Count} rows");
return 0;
