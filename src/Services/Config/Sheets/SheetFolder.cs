namespace Vostrel.Modules.Configuration;

/// <summary>The sheets of one version on the player's disk.</summary>
internal sealed class SheetFolder(DataFolder files, ConfigMask mask)
{
    private const string Folder = "Config";

    /// <summary>None if they could not all be written.</summary>
    public CachedFile[]? Write(IEnumerable<ConfigServerFile?> sheets)
    {
        var written = new List<CachedFile>();
        foreach (var sheet in sheets.OfType<ConfigServerFile>().Where(HasPlainName))
        {
            var name = sheet.Name.ToLowerInvariant();
            if (!files.WriteText(PathOf(name), mask.Apply(sheet.Content), toDisk: false))
            {
                return null;
            }

            written.Add(new() { Name = name, Path = Folder });
        }

        var lastChange = LastChange();
        written.ForEach(file => file.Creation = lastChange);
        return [.. written];
    }

    /// <summary>Nobody has added or removed a file since those were written.</summary>
    public bool IsUntouched(CachedFile[] sheets)
    {
        var lastChange = LastChange();
        return sheets.All(sheet => sheet.Creation == lastChange);
    }

    public string? Read(string sheet) => files.ReadText(PathOf(sheet.ToLowerInvariant())) is { } text ? mask.Remove(text) : null;

    /// <summary>None where there is no such file, or nobody may read it.</summary>
    public Stream? Open(string sheet)
    {
        try
        {
            return mask.Remove(File.OpenRead(files.PathOf(PathOf(sheet.ToLowerInvariant()))));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The sheet \"{sheet}\" can't be opened: {exception.Message}");
            return null;
        }
    }

    private static string PathOf(string name) => $"{Folder}/{name}";

    // What a server sends must not lead to other files.
    private static bool HasPlainName(ConfigServerFile sheet)
    {
        if (sheet.Name.Length > 0 && sheet.Name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-'))
        {
            return true;
        }

        Log.Warning($"No sheet can have the name \"{sheet.Name}\".");
        return false;
    }

    private int LastChange() =>
        (int)new DateTimeOffset(Directory.GetLastWriteTimeUtc(files.PathOf(Folder))).ToUnixTimeSeconds();
}
