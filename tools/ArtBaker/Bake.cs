using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;

namespace Pelorin.ArtBaker;

/// <summary>Brings the sheets and their manifest up to date with the pictures.</summary>
internal sealed class Bake(string artFolder, string outputFolder, string cacheFolder)
{
    private const string ManifestFile = "sprites.json";

    private readonly PictureCache cache = new(cacheFolder);

    public void Run()
    {
        using var turn = BakingTurn.Await(cacheFolder);
        var watch = Stopwatch.StartNew();
        var pictures = ArtFolder.Read(artFolder);

        var changed = pictures.Where(picture => !cache.Has(picture)).DistinctBy(picture => picture.ContentKey).ToList();
        Parallel.ForEach(LargestFirst(changed, picture => picture.Effort), cache.Draw);

        var sheets = pictures.GroupBy(SheetOf).Select(group => new Sheet(group.Key, group)).ToList();
        var earlier = SheetRecords.Load(cacheFolder);
        var records = new SheetRecords();
        var outdated = sheets.Where(sheet => !records.TakeOver(earlier, sheet, outputFolder)).ToList();

        // Forgets the others first: this build may end after it has replaced some of their images.
        records.Save(cacheFolder);
        Parallel.ForEach(LargestFirst(outdated, sheet => sheet.Pictures.Sum(picture => picture.Effort)), sheet => records.Add(sheet, sheet.Write(cache, outputFolder)));

        WriteManifest(records);
        RemoveOldImages(records);
        records.Save(cacheFolder);
        cache.DropAllBut(pictures);
        Console.WriteLine($"Art: {pictures.Count} pictures on {sheets.Count} sheets, {changed.Count} drawn in {watch.Elapsed.TotalSeconds:0.0} s");
    }

    /// <summary>Hands them out one at a time, so that no core is left with the largest when the others are done.</summary>
    private static OrderablePartitioner<T> LargestFirst<T>(IEnumerable<T> work, Func<T, float> effort) =>
        Partitioner.Create(work.OrderByDescending(effort), EnumerablePartitionerOptions.NoBuffering);

    private static string SheetOf(Picture picture) =>
        picture.Settings.Packed == false || picture.Settings.JpegQuality is not null ? picture.Name : picture.Settings.Sheet ?? Path.GetDirectoryName(picture.Name)!.Replace('\\', '/');

    private void WriteManifest(SheetRecords records)
    {
        var lines = records.Sprites.Select(sprite =>
            $"  {JsonSerializer.Serialize(sprite.Key)}: {JsonSerializer.Serialize(sprite.Value, SheetRecords.Json)}");
        GameFile.Write(Path.Combine(outputFolder, ManifestFile), $"{{\n{string.Join(",\n", lines)}\n}}\n");
    }

    private void RemoveOldImages(SheetRecords records)
    {
        // Where only capitals of a name have changed, some systems still have the new image under the old one.
        var current = records.Sprites.Select(sprite => sprite.Value.Sheet).Append(ManifestFile).ToHashSet(StringComparer.OrdinalIgnoreCase);
        foreach (var file in Directory.GetFiles(outputFolder, "*", SearchOption.AllDirectories))
        {
            if (!current.Contains(Path.GetRelativePath(outputFolder, file).Replace('\\', '/')))
            {
                File.Delete(file);
            }
        }
    }
}
