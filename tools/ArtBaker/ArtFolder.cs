namespace Pelorin.ArtBaker;

/// <summary>Finds the pictures of a folder and of all folders below it.</summary>
internal static class ArtFolder
{
    public static IReadOnlyList<Picture> Read(string root)
    {
        root = Path.GetFullPath(root);
        return Files(root, FolderSettings.Default)
            .AsParallel().AsOrdered()
            .Select(entry => Picture.Read(NameOf(root, entry.File), entry.File, entry.Settings))
            .ToList();
    }

    private static IEnumerable<(string File, FolderSettings Settings)> Files(string folder, FolderSettings parent)
    {
        var settings = FolderSettings.Read(folder, parent);
        foreach (var file in Directory.GetFiles(folder, "*.svg").Order(StringComparer.Ordinal))
            yield return (file, settings);
        foreach (var inner in Directory.GetDirectories(folder).Order(StringComparer.Ordinal))
            foreach (var entry in Files(inner, settings))
                yield return entry;
    }

    private static string NameOf(string root, string file) =>
        Path.ChangeExtension(Path.GetRelativePath(root, file), null).Replace('\\', '/');
}
