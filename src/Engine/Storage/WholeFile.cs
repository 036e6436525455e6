namespace Vostrel.Engine.Storage;

/// <summary>Writes a file beside the one it replaces and then puts it in its place, so that one of the two is always whole.</summary>
internal static class WholeFile
{
    public const string UnfinishedSuffix = ".unfinished";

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

            beforeStep?.Invoke("rename");
            if (previousPath is not null && File.Exists(path))
            {
                File.Replace(unfinished, path, previousPath, ignoreMetadataErrors: true);
            }
            else
            {
                File.Move(unfinished, path, overwrite: true);
            }
        }
        catch (Exception exception) when (IsDiskFailure(exception))
        {
            DeleteQuietly(unfinished);
            throw;
        }
    }

    public static bool IsDiskFailure(Exception exception) => exception is IOException or UnauthorizedAccessException;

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
