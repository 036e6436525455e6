using System.Collections.Concurrent;

namespace Vostrel.Engine.Storage;

/// <summary>The player's files. A write replaces a file whole or not at all, whatever ends it half-way.</summary>
public class DataFolder
{
    /// <summary>Set to a folder, it takes the place of the user's own, for tests and second accounts.</summary>
    public const string OverrideVariable = "VOSTREL_DATA_FOLDER";

    private readonly string root;

    /// <summary>Files that are there but couldn't be read. Nobody knows what a write would end.</summary>
    private readonly ConcurrentDictionary<string, bool> unread = new();

    private bool failureLogged;

    public DataFolder(string path) => root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(path));

    /// <summary>Called before every step that changes the disk, so that tests can end the program there.</summary>
    internal Action<string>? BeforeStep { get; set; }

    public static DataFolder ForUser(string programName)
    {
        if (Environment.GetEnvironmentVariable(OverrideVariable) is { Length: > 0 } chosen)
        {
            return new DataFolder(chosen);
        }

        var home = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return new DataFolder(Path.Combine(home.Length > 0 ? home : AppContext.BaseDirectory, programName));
    }

    /// <summary>A folder of its own that is gone once nobody can reach it any more.</summary>
    public static DataFolder Temporary() => new TemporaryFolder();

    /// <summary>The place of a file or folder on disk. A name that leads out of the data folder is refused.</summary>
    public string PathOf(string name)
    {
        var path = Path.GetFullPath(Path.Combine(root, name));
        return path == root || path.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? path
            : throw new ArgumentException($"\"{name}\" lies outside the data folder.", nameof(name));
    }

    public bool Exists(string name) => File.Exists(PathOf(name));

    /// <summary>The file is there, but belongs to another user or is held by another program.</summary>
    public bool IsOutOfReach(string name) => Read(name) == null && Exists(name);

    /// <summary>None when the file is missing or can't be read. In the second case it stays as it is until it was read.</summary>
    public byte[]? Read(string name)
    {
        var path = PathOf(name);
        try
        {
            if (!File.Exists(path))
            {
                return null;
            }

            using var file = WholeFile.Open(path);
            var content = file.Length <= Array.MaxLength ? new byte[file.Length] : throw new IOException("It is too long.");
            file.ReadExactly(content);
            unread.TryRemove(path, out _);
            return content;
        }
        catch (Exception exception) when (WholeFile.IsDiskFailure(exception))
        {
            unread[path] = true;
            Log.Warning($"{name} can't be read: {exception.Message}");
            return null;
        }
    }

    public string? ReadText(string name) => Read(name) is { } bytes ? System.Text.Encoding.UTF8.GetString(bytes) : null;

    /// <summary>
    /// True once the file is replaced. With <paramref name="toDisk"/> it also outlives a power cut from then on;
    /// without, the system writes it out within half a minute and the call takes a fraction of the time.
    /// </summary>
    public bool Write(string name, ReadOnlyMemory<byte> content, bool toDisk = true) => Replace(name, content, toDisk, previousName: null);

    public bool WriteText(string name, string text, bool toDisk = true) =>
        Write(name, System.Text.Encoding.UTF8.GetBytes(text), toDisk);

    public bool Delete(string name) => Change(name, path =>
    {
        if (File.Exists(path))
        {
            File.Delete(path);
        }
    });

    public bool DeleteFolder(string name) => Change(name, path =>
    {
        if (Directory.Exists(path))
        {
            Directory.Delete(path, recursive: true);
        }
    });

    /// <summary>Names of the files directly in a folder, as the other calls take them, in a fixed order.</summary>
    public IReadOnlyList<string> FilesIn(string folder)
    {
        var path = PathOf(folder);
        if (!Directory.Exists(path))
        {
            return [];
        }

        return Directory.GetFiles(path)
            .Where(file => !file.EndsWith(WholeFile.UnfinishedSuffix, StringComparison.Ordinal))
            .Select(file => Path.GetRelativePath(root, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal)
            .ToList();
    }

    /// <summary>Like <see cref="Write"/>, and keeps the replaced version under another name when one is given.</summary>
    internal bool Replace(string name, ReadOnlyMemory<byte> content, bool toDisk, string? previousName) => Change(name, path =>
    {
        if (unread.ContainsKey(path) && File.Exists(path))
        {
            throw new IOException("It couldn't be read, and would be lost.");
        }

        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        WholeFile.Replace(path, content.Span, toDisk, previousName is null ? null : PathOf(previousName), BeforeStep);
    });

    // A full disk fails every save from then on; one line tells it all.
    private bool Change(string name, Action<string> change)
    {
        var path = PathOf(name);
        try
        {
            change(path);
            failureLogged = false;
            return true;
        }
        catch (Exception exception) when (WholeFile.IsDiskFailure(exception))
        {
            if (!failureLogged)
            {
                Log.Error($"{name} can't be changed: {exception.Message}");
            }

            failureLogged = true;
            return false;
        }
    }
}
