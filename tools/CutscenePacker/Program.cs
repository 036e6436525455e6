/*
 * Packs a folder of cutscenes into a sheet and a file of texts, ending with 2 for wrong arguments,
 * with 1 before anything is written if faults are reported, and else with 0.
 */
using Pelorin.CutscenePacker;

if (args is not ["bake", var source, var output, var cache])
{
    Console.Error.WriteLine("usage: CutscenePacker bake CUTSCENES SHEETS CACHE   packs the cutscenes into a sheet, once rooms and art lie beside SHEETS; their texts go to CACHE");
    return 2;
}

var story = Story.Read(ToolArgument.Folder(source), Clinic.Read(Path.Combine(output, ".."), Path.Combine(source, "..")));
if (Fault.Report(story.Faults))
{
    return 1;
}

story.Write(output, cache);
Console.WriteLine($"Cutscenes: {story.Cutscenes.Count}, {story.Cutscenes.Sum(cutscene => cutscene.Cost)} stars");
return 0;
