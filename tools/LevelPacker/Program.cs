/*
 * Packs a folder of drawn levels into two sheets. It ends with 2 for wrong arguments and with 1
 * for faulty levels, in both cases before a sheet is written.
 */
using Vostrel.Engine.Json;

if (args is not ["bake", var source, var output, _])
{
    Console.Error.WriteLine("usage: LevelPacker bake LEVELS SHEETS CACHE   packs the drawn levels into the sheets \"Level\" and \"Objectives\"");
    return 2;
}

var levels = LevelFolder.Read(ToolArgument.Folder(source));
if (Fault.Report(levels.Faults))
{
    return 1;
}

// The array makes ToRows run once for each level, though both sheets draw on it.
var rows = levels.All.Select(level => level.ToRows()).ToArray();
GameFile.Write(Path.Combine(output, "Level.json"), JsonText.Write(rows.Select(row => row.Level)));
GameFile.Write(Path.Combine(output, "Objectives.json"), JsonText.Write(rows.Select(row => row.Objectives)));
Console.WriteLine($"Levels: {levels.All.Count}");
return 0;
