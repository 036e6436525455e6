/*
 * Walks a folder tree for the name, file and settings of each picture, then reads the pictures in
 * parallel but keeps them in the order of the walk. Files calls itself for the folders below and
 * for the one that PicturesOf names, and hands its own settings down as the parent's.
 */
using System.IO.Enumeration;

namespace Pelorin.ArtBaker;

/// <summary>Finds the pictures of a folder and of all folders below it.</summary>
internal static class ArtFolder
{
    public static IReadOnlyList<Picture> Read(string root)
    {
        root = Path.GetFullPath(root);
        return Files(root, "", FolderSettings.Default)
            .AsParallel().AsOrdered()
            .Select(entry => Picture.Read(entry.Name, entry.File, entry.Settings))
            .ToList();
    }

    private static IEnumerable<(string Name, string File, FolderSettings Settings)> Files(string folder, string place, FolderSettings parent)
    {
        var settings = FolderSettings.Read(folder, parent);
        if (settings.PicturesOf is { } other)
        {
            foreach (var entry in Files(Path.GetFullPath(Path.Combine(folder, other)), place, settings))
            {
                if (settings.Without?.Any(name => FileSystemName.MatchesSimpleExpression(name, Path.GetFileNameWithoutExtension(entry.File))) != true)
                {
                    // Whatever settings the other folder worked out for this picture give way to
                    // those of the folder that borrows it.
                    yield return entry with { Settings = settings };
                }
            }
        }

        // The frame is an SVG among the others, but no picture of its own.
        foreach (var file in SourceFiles.In(folder, "*.svg").Where(file => file != settings.Frame))
        {
            yield return (place + Path.GetFileNameWithoutExtension(file), file, settings);
        }

        // Ordinal order doesn't depend on the machine's language. The place grows with each level:
        // x.svg in ui/icons is named ui/icons/x.
        foreach (var inner in Directory.GetDirectories(folder).Order(StringComparer.Ordinal))
        {
            foreach (var entry in Files(inner, $"{place}{Path.GetFileName(inner)}/", settings))
            {
                yield return entry;
            }
        }
    }
}
