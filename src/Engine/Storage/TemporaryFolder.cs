namespace Vostrel.Engine.Storage;

/// <summary>
/// Deleted once nobody can reach it any more, or else when the program ends. Runners of tests leave only a moment for
/// that, too short for the folders of a thousand games.
/// </summary>
internal sealed class TemporaryFolder() : DataFolder(All.PathOf($"{Guid.NewGuid():N}"))
{
    private static readonly DataFolder All = new(Directory.CreateTempSubdirectory("vostrel-").FullName);

    static TemporaryFolder() => AppDomain.CurrentDomain.ProcessExit += (_, _) => All.DeleteFolder("");

    ~TemporaryFolder() => DeleteFolder("");
}
