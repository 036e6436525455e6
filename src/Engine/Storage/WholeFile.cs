namespace Vostrel.Engine.Storage;

/// <summary>Writes a file beside the one it replaces and then puts it in its place, so that one of the two is always whole.</summary>
internal static class WholeFile
{
    public const string UnfinishedSuffix = ".unfinished";

    // How Windows, Linux and macOS say that another program holds a file.
    private const int HeldOnWindows = unchecked((int)0x80070020);
    private const int HeldOnLinux = 11;
    private const int HeldOnMac = 35;

    private const int MostTries = 100;
    private const int MillisecondsBetweenTries = 20;

    /// <summary>The game stands still meanwhile, and what wasn't saved now comes with the next save.</summary>
    private const int MostTriesToReplace = 10;

    /// <param name="previousPath">Where the replaced version goes, if it is to be kept.</param>
    /// <param name="beforeStep">Called before every step that changes the disk.</param>
    public static void Replace(string path, ReadOnlySpan<byte> content, bool toDisk, string? previousPath, Action<string>? beforeStep)
    {
        var unfinished = path + UnfinishedSuffix;
        try
        {
            beforeStep?.Invoke("write");
            using (var file = Create(unfinished))
            {
                file.Write(content);
                beforeStep?.Invoke("flush");
                file.Flush(toDisk);
            }

            PutInPlace(unfinished, path, previousPath, beforeStep);
        }
        catch (Exception exception) when (IsDiskFailure(exception))
        {
            DeleteQuietly(unfinished);
            throw;
        }
    }

    /// <summary>Opens it for reading. Virus scanners and backups may hold it for a moment.</summary>
    public static FileStream Open(string path)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                return File.OpenRead(path);
            }
            catch (IOException exception) when (tries < MostTries && IsHeld(exception))
            {
                Thread.Sleep(MillisecondsBetweenTries);
            }
        }
    }

    public static bool IsDiskFailure(Exception exception) => exception is IOException or UnauthorizedAccessException;

    public static bool IsHeld(Exception exception) => exception is IOException { HResult: HeldOnWindows or HeldOnLinux or HeldOnMac };

    // What the player saves is nobody else's business.
    private static FileStream Create(string path)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, BufferSize = 0 };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        return new FileStream(path, options);
    }

    // Windows replaces no file that another program has open, and gives several reasons for it.
    private static void PutInPlace(string unfinished, string path, string? previousPath, Action<string>? beforeStep)
    {
        for (var tries = 1; ; tries++)
        {
            beforeStep?.Invoke("rename");
            try
            {
                if (previousPath is not null && File.Exists(path))
                {
                    File.Replace(unfinished, path, previousPath, ignoreMetadataErrors: true);
                }
                else
                {
                    File.Move(unfinished, path, overwrite: true);
                }

                return;
            }
            catch (Exception exception) when (tries < MostTriesToReplace && IsDiskFailure(exception))
            {
                Thread.Sleep(MillisecondsBetweenTries);
            }
        }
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
}
