namespace Vostrel.Engine.Assets;

/// <summary>
/// The files that are shipped with the game, named by their place without the ending: "texts/en". Files are found by this
/// list alone, so a name from outside can't lead elsewhere and means the same on every system.
/// </summary>
public sealed class ContentFolder
{
    /// <summary>Set to a folder, it takes the place of the one beside the program.</summary>
    public const string OverrideVariable = "VOSTREL_CONTENT_FOLDER";

    private readonly SortedDictionary<string, string> files = new(StringComparer.Ordinal);

    public ContentFolder(string path)
    {
        Path = System.IO.Path.GetFullPath(path);
        if (!Directory.Exists(Path))
        {
            return;
        }

        foreach (var file in Directory.EnumerateFiles(Path, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            files.TryAdd(System.IO.Path.ChangeExtension(System.IO.Path.GetRelativePath(Path, file), null).Replace('\\', '/'), file);
        }
    }

    public string Path { get; }

    public IEnumerable<string> Names => files.Keys;

    public static ContentFolder BesideProgram() => new(
        Environment.GetEnvironmentVariable(OverrideVariable) is { Length: > 0 } chosen
            ? chosen
            : System.IO.Path.Combine(AppContext.BaseDirectory, "content"));

    public string? FileOf(string name) => files.GetValueOrDefault(name);
}
