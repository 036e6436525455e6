/*
 * Picks one of three jobs by matching the whole argument list, and turns its outcome into an exit
 * code: 0 for done, 1 for a failure reported as text, 2 for arguments that match no job.
 * Exceptions of other types aren't caught here and end the program.
 */
using Pelorin.ArtBaker;

const string usage = """
    ArtBaker bake ART_FOLDER OUTPUT_FOLDER CACHE_FOLDER    packs all pictures into sheets
    ArtBaker sheet FOLDER OUT.png [SCALE] [BACKGROUND]     shows all pictures of a folder with their names
    ArtBaker icon PICTURE.svg OUT.ico|OUT.icns             makes the icon of a program
    """;

try
{
    switch (args)
    {
        case ["bake", var art, var output, var cache]:
            new Bake(ToolArgument.Folder(art), output, cache).Run();
            return 0;
        case ["sheet", var folder, var picture, .. var look]:
            ContactSheet.Write(ToolArgument.Folder(folder), picture, look.ElementAtOrDefault(0), look.ElementAtOrDefault(1));
            return 0;
        case ["icon", var drawing, var icon]:
            ProgramIcon.Write(drawing, icon);
            return 0;
        default:
            Console.Error.WriteLine(usage);
            return 2;
    }
}
catch (AggregateException failure) when (failure.InnerExceptions.All(inner => inner is Fault))
{
    // Sorted by message, so that the order in which the faults were gathered doesn't show in the
    // report.
    Fault.Report([.. failure.InnerExceptions.Cast<Fault>().OrderBy(fault => fault.Message, StringComparer.Ordinal)]);
    return 1;
}
catch (Exception exception) when (exception is Fault or IOException)
{
    Console.Error.WriteLine(exception.Message);
    return 1;
}
