/*
 * Bakes the sheets, or passes a fetch, show or send request to the config server, as the arguments
 * say. A server command ends in the switch with the exit code that Ask yields, so only other
 * arguments reach the test for bake. Baking reads and checks all sheets before it writes, and
 * faults end it with 1 while the packed sheets are still untouched.
 */
using Pelorin.SheetPacker;
using Pelorin.SheetPacker.Checks;

switch (args)
{
    case ["fetch", var settings, var release, var folder]:
        return await ConfigServer.Ask(settings, server => server.Fetch(release, folder));
    case ["show", var settings, var version, var sheet]:
        return await ConfigServer.Ask(settings, server => server.Show(version, sheet));
    case ["send", var settings, var release, var sheet]:
        return await ConfigServer.Ask(settings, server => server.Send(release, sheet));
}

if (args is not ["bake", var source, var output, var cache])
{
    Console.Error.WriteLine("""
        usage: SheetPacker bake SHEETS OUTPUT CACHE   packs the sheets of the game, with rows that other tools have left in folders beside CACHE, and checks what they refer to
               SheetPacker fetch SETTINGS.json 1.4 FOLDER      gets all sheets of the newest version for a release from the server
               SheetPacker show SETTINGS.json 1.4.2 Rewards    prints one of them, of any version
               SheetPacker send SETTINGS.json 1.4 SHEET.json   sends one there
        """);
    return 2;
}

// Sheets looks for further rows one folder deep, so it gets the parent of CACHE: with obj/sheets
// it searches each folder in obj.
var sheets = new Sheets(ToolArgument.Folder(source), output, Path.Combine(cache, ".."));
if (Fault.Report(AllChecks.FindFaults(sheets, Path.Combine(output, "../texts/en.json"))))
{
    return 1;
}

sheets.Write();
Console.WriteLine($"Sheets: {sheets.Count} rows");
return 0;
