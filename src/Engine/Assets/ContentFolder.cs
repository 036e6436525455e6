using System.Collections.Concurrent;

namespace Vostrel.Engine.Assets;

/// <summary>
/// The files that are shipped with the game, named by their place without the ending: "texts/en". Files are found by this
/// list alone, so a name from outside can't lead elsewhere and means the same on every system. They never change, so
/// all games of a process share the folder and what they read from it.
/// </summary>
public sealed class ContentFolder
{
    /// <summary>Set to a folder, it takes the place of the one beside the program.</summary>
    public const string OverrideVariable = "VOSTREL_CONTENT_FOLDER";

    private static readonly Lazy<ContentFolder> Shipped = new(() => new(
        Environment.GetEnvironmentVariable(OverrideVariable) is { Length: > 0 } chosen
            ? chosen
            : System.IO.Path.Combine(AppContext.BaseDirectory, "content")));

    private readonly SortedDictionary<string, string> files = new(StringComparer.Ordinal);
    private readonly ConcurrentDictionary<(Type Type, string File), WeakReference<object>> read = new();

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

    public static ContentFolder BesideProgram() => Shipped.Value;

    public string? FileOf(string name) => files.GetValueOrDefault(name);

    /// <summary>What is made of a file, made only once for as long as anybody uses it.</summary>
    internal T Share<T>(string file, Func<string, T> make) where T : class
    {
        var shared = read.GetOrAdd((typeof(T), file), _ => new(null!));
        lock (shared)
        {
            if (!shared.TryGetTarget(out var asset))
            {
                shared.SetTarget(asset = make(file));
            }

            return (T)asset;
        }
    }
}
