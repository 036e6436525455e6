/*
 * Reads the seasons, then writes their sheet and cache; the first Fault thrown ends the run with
 * 1, wrong arguments with 2.
 */
using Pelorin.SeasonPacker;

if (args is not ["bake", var source, var output, var cache])
{
    Console.Error.WriteLine("usage: SeasonPacker bake SEASONS SHEETS CACHE   packs the seasons of the coming years into a sheet; their presents and texts go to CACHE");
    return 2;
}

try
{
    var year = Year.Read(ToolArgument.Folder(source), Path.Combine(source, "../art/seasons"));
    year.Write(output, cache);
    Console.WriteLine($"Seasons: {year.Rows.Count} until {Year.Last}");
    return 0;
}
catch (Fault fault)
{
    Console.Error.WriteLine(fault);
    return 1;
}
