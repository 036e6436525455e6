using System.Text.Json;

namespace Pelorin.TextPacker;

/// <summary>The server that hands texts out to players, as the section "Translation" of the settings names it.</summary>
internal static class TextServer
{
    private const string FileName = "fetched.txt";

    /// <summary>Writes those texts of a language that none of its files has into one of their own.</summary>
    /// <returns>What the program ends with.</returns>
    public static async Task<int> Fetch(string settingsFile, string release, string folder)
    {
        try
        {
            using var settings = JsonDocument.Parse(File.ReadAllText(settingsFile), new() { CommentHandling = JsonCommentHandling.Skip });
            var section = settings.RootElement.GetProperty("Translation");
            var (url, project) = (section.GetProperty("Url").GetString(), section.GetProperty("ApiKey").GetString());
            if (url is not { Length: > 0 })
            {
                Console.Error.WriteLine($"{settingsFile} names no server: \"Url\" in \"Translation\".");
                return 1;
            }

            using var client = new HttpClient();
            using var versions = JsonDocument.Parse(await client.GetStringAsync($"{url}/api/project/{project}/versions"));
            if (FindNewest(versions, Version.Parse(release)) is not { } version)
            {
                Console.Error.WriteLine($"The server has no texts for {release}.");
                return 1;
            }

            var language = Path.GetFileName(Path.TrimEndingDirectorySeparator(folder)).ToLowerInvariant();
            using var sheet = JsonDocument.Parse(await client.GetStringAsync($"{url}/api/project/get/{project}/{version}/{language}"));
            Console.WriteLine($"{Write(sheet, folder)} texts of {version}");
            return 0;
        }
        catch (Exception exception) when (exception is HttpRequestException or TaskCanceledException or JsonException or IOException)
        {
            Console.Error.WriteLine(exception.Message);
            return 1;
        }
    }

    private static Version? FindNewest(JsonDocument versions, Version release) => versions.RootElement.EnumerateArray()
        .Select(meta => Version.TryParse(meta.GetProperty("version").GetString(), out var version) ? version : null)
        .Where(version => version != null && new Version(version.Major, version.Minor) <= release)
        .Max();

    private static int Write(JsonDocument sheet, string folder)
    {
        Directory.CreateDirectory(folder);
        var known = Directory.GetFiles(folder, "*.txt").Where(file => Path.GetFileName(file) != FileName)
            .SelectMany(TextLine.ReadAll).Select(text => text.Key).ToHashSet(StringComparer.OrdinalIgnoreCase);
        var lines = sheet.RootElement.GetProperty("content").EnumerateObject()
            .Where(text => !known.Contains(text.Name) && text.Value.ValueKind == JsonValueKind.String)
            .Select(text => $"{text.Name} = {text.Value.GetString()!.ReplaceLineEndings("\\n")}")
            .ToArray();
        File.WriteAllLines(Path.Combine(folder, FileName), lines);
        return lines.Length;
    }
}
