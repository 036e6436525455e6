namespace Vostrel.Engine.Storage;

/// <summary>The player's files. A write replaces a file whole or not at all, whatever ends it half-way.</summary>
public sealed class DataFolder
{
    /// <summary>Set to a folder, it takes the place of the user's own, for tests and second accounts.</summary>
    public const string OverrideVariable = "VOSTREL_DATA_FOLDER";

    private const string UnfinishedSuffix = ".unfinished";

    private readonly string _root;
    private bool _failureLogged;

    public DataFolder(string path) => _root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(path));

    /// <summary>Called before every step that changes the disk, so that tests can end the program there.</summary>
    internal Action<string>? BeforeStep { get; set; }

    public static DataFolder ForUser(string programName)
    {
        if (Environment.GetEnvironmentVariable(OverrideVariable) is { Length: > 0 } chosen)
            return new DataFolder(chosen);

        var home = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return new DataFolder(Path.Combine(home.Length > 0 ? home : AppContext.BaseDirectory, programName));
    }

    /// <summary>The place of a file or folder on disk. A name that leads out of the data folder is refused.</summary>
    public string PathOf(string name)
    {
        var path = Path.GetFullPath(Path.Combine(_root, name));
        return path == _root || path.StartsWith(_root + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? path
            : throw new ArgumentException($"\"{name}\" lies outside the data folder.", nameof(name));
    }

    public bool Exists(string name) => File.Exists(PathOf(name));

    /// <summary>None when the file is missing or can't be read.</summary>
    public byte[]? Read(string name)
    {
        var path = PathOf(name);
        try
        {
            return File.Exists(path) ? File.ReadAllBytes(path) : null;
        }
        catch (Exception exception) when (IsDiskFailure(exception))
        {
            Log.Warning($"{name} can't be read: {exception.Message}");
            return null;
        }
    }

    public string? ReadText(string name) => Read(name) is { } bytes ? System.Text.Encoding.UTF8.GetString(bytes) : null;

    /// <summary>
    /// True once the file is replaced. With <paramref name="toDisk"/> it also outlives a power cut from then on;
    /// without, the system writes it out within half a minute and the call takes a fraction of the time.
    /// </summary>
    public bool Write(string name, ReadOnlySpan<byte> content, bool toDisk = true) => Replace(name, content, toDisk, previousName: null);

    public bool WriteText(string name, string text, bool toDisk = true) =>
        Write(name, System.Text.Encoding.UTF8.GetBytes(text), toDisk);

    public bool Delete(string name) => Try(name, () =>
    {
        if (File.Exists(PathOf(name)))
            Step("delete", () => File.Delete(PathOf(name)));
    });

    public bool DeleteFolder(string name) => Try(name, () =>
    {
        if (Directory.Exists(PathOf(name)))
            Step("delete folder", () => Directory.Delete(PathOf(name), recursive: true));
    });

    /// <summary>Names of the files directly in a folder, as the other calls take them, in a fixed order.</summary>
    public IReadOnlyList<string> FilesIn(string folder)
    {
        var path = PathOf(folder);
        if (!Directory.Exists(path))
            return [];

        return Directory.GetFiles(path)
            .Where(file => !file.EndsWith(UnfinishedSuffix, StringComparison.Ordinal))
            .Select(file => Path.GetRelativePath(_root, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal)
            .ToList();
    }

    /// <summary>Like <see cref="Write"/>, and keeps the replaced version under another name when one is given.</summary>
    internal bool Replace(string name, ReadOnlySpan<byte> content, bool toDisk, string? previousName)
    {
        var path = PathOf(name);
        var unfinished = path + UnfinishedSuffix;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            BeforeStep?.Invoke("write");
            WriteUnfinished(unfinished, content, toDisk);

            BeforeStep?.Invoke("rename");
            if (previousName is not null && File.Exists(path))
                File.Replace(unfinished, path, PathOf(previousName), ignoreMetadataErrors: true);
            else
                File.Move(unfinished, path, overwrite: true);

            _failureLogged = false;
            return true;
        }
        catch (Exception exception) when (IsDiskFailure(exception))
        {
            DeleteQuietly(unfinished);
            LogFailure(name, exception);
            return false;
        }
    }

    private void WriteUnfinished(string path, ReadOnlySpan<byte> content, bool toDisk)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, BufferSize = 0 };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;

        using var file = new FileStream(path, options);
        file.Write(content);
        BeforeStep?.Invoke("flush");
        file.Flush(toDisk);
    }

    private void Step(string step, Action action)
    {
        BeforeStep?.Invoke(step);
        action();
    }

    private bool Try(string name, Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception exception) when (IsDiskFailure(exception))
        {
            LogFailure(name, exception);
            return false;
        }
    }

    // A full disk fails every save from then on; one line tells it all.
    private void LogFailure(string name, Exception exception)
    {
        if (!_failureLogged)
            Log.Error($"{name} can't be changed: {exception.Message}");

        _failureLogged = true;
    }

    private static void DeleteQuietly(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception exception) when (IsDiskFailure(exception))
        {
            // The next write takes its place.
        }
    }

    private static bool IsDiskFailure(Exception exception) => exception is IOException or UnauthorizedAccessException;
}
