/*
 * Reads the rooms, checks them against the pictures, and writes the plan and the table of objects.
 * If Report returns true, it ends with 1 before Packing starts, so neither file is written. Wrong
 * arguments end it with 2.
 */
using Pelorin.RoomPacker;
using Pelorin.RoomPacker.Checks;
using Vostrel.Engine.Json;

// The fourth argument must be given but isn't used.
if (args is not ["bake", var source, var output, _])
{
    Console.Error.WriteLine("usage: RoomPacker bake ROOMS OUTPUT CACHE   puts the rooms of the clinic together, once art and folder of the sheets lie beside OUTPUT");
    return 2;
}

var clinic = Clinic.Read(ToolArgument.Folder(source));
// The sprite manifest must exist before this runs.
var looks = Looks.Read(Path.Combine(output, "../art/sprites.json"));
if (Fault.Report(AllChecks.FindFaults(clinic, looks)))
{
    return 1;
}

var packing = new Packing(clinic);
var sheets = Directory.CreateDirectory(Path.Combine(output, "../sheets")).FullName;
GameFile.Write(Path.Combine(output, "clinic.json"), JsonText.Write(packing.Plan, JsonRules.OmitNulls));
GameFile.Write(Path.Combine(sheets, "PLAssets.json"), JsonText.Write(packing.Rows, JsonRules.OmitNulls));
Console.WriteLine($"Rooms: {packing.Rows.Count} things to renovate, {packing.Plan.Waypoints.Count} waypoints");
return 0;
