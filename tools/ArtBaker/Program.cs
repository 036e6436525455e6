using Pelorin.ArtBaker;

const string usage = """
    ArtBaker bake ART_FOLDER OUTPUT_FOLDER CACHE_FOLDER    packs all pictures into sheets
    ArtBaker sheet FOLDER OUT.png [SCALE] [BACKGROUND]     shows all pictures of a folder with their names
    """;

try
{
    switch (args)
    {
        case ["bake", var art, var output, var cache]:
            new Bake(art, output, cache).Run();
            return 0;
        case ["sheet", var folder, var picture, .. var look]:
            ContactSheet.Write(folder, picture, look.ElementAtOrDefault(0), look.ElementAtOrDefault(1));
            return 0;
        default:
            Console.Error.WriteLine(usage);
            return 2;
    }
}
catch (AggregateException failure) when (failure.InnerExceptions.All(inner => inner is ArtException))
{
    foreach (var inner in failure.InnerExceptions.OrderBy(inner => inner.Message, StringComparer.Ordinal))
    {
        Console.Error.WriteLine(inner.Message);
    }

    return 1;
}
catch (ArtException failure)
{
    Console.Error.WriteLine(failure.Message);
    return 1;
}
