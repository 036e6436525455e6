using System.Text.Json;

namespace Pelorin.TextPacker;

/// <summary>The server that hands texts out to players, as the section "Translation" of the settings names it.</summary>
internal static class TextServer
{
    private const string FileName = "fetched.txt";

    /// <summary>Writes those texts of a language that none of its files has into one of their own.</summary>
    public static async Task<int> Fetch(string settingsFile, string version, string folder)
    {
        using var settings = JsonDocument.Parse(File.ReadAllText(settingsFile), new() { CommentHandling = JsonCommentHandling.Skip });
        var section = settings.RootElement.GetProperty("Translation");
        if (section.GetProperty("Url").GetString() is not { Length: > 0 } url)
        {
            Console.Error.WriteLine("The settings name no server.");
            return 1;
        }

        using var client = new HttpClient();
        var language = Path.GetFileName(Path.TrimEndingDirectorySeparator(folder)).ToUpperInvariant();
        using var sheet = JsonDocument.Parse(await client.GetStringAsync($"{url}/api/project/get/{section.GetProperty("ApiKey")}/{version}/{language}"));
        Directory.CreateDirectory(folder);
        var known = Directory.GetFiles(folder, "*.txt").Where(file => Path.GetFileName(file) != FileName)
            .SelectMany(TextLine.ReadAll).Select(text => text.Key).ToHashSet(StringComparer.OrdinalIgnoreCase);
        var lines = sheet.RootElement.GetProperty("content").EnumerateObject()
            .Where(text => !known.Contains(text.Name))
            .Select(text => $"{text.Name} = {text.Value.GetString()!.Replace("\n", "\\n")}")
            .ToArray();
        File.WriteAllLines(Path.Combine(folder, FileName), lines);
        Console.WriteLine($"{lines.Length} texts");
        return 0;
    }
}
