/*
 * Fills the gaps of one language from a translation server. Fetch reads the address from the
 * settings, asks for the versions, lets FindNewest choose one, loads its sheet for the language
 * and hands it to Write. Expected failures of network, files or JSON end in a message and 1
 * instead of an exception.
 */
using System.Net;
using System.Net.Http.Json;
using System.Text.Json;

namespace Pelorin.TextPacker;

/// <summary>The server that hands texts out to players, as the section "Translation" of the settings names it.</summary>
internal static class TextServer
{
    private const string FileName = "fetched.txt";

    private static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web) { ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <summary>Writes those texts of a language that none of its files has into one of their own.</summary>
    /// <returns>What the program ends with.</returns>
    public static async Task<int> Fetch(string settingsFile, string release, string folder)
    {
        try
        {
            // Empty settings, a missing section and a missing or empty address all end here.
            if (JsonSerializer.Deserialize<Settings>(File.ReadAllText(settingsFile), Json)?.Translation is not { Url: { Length: > 0 } url, ApiKey: var project })
            {
                Console.Error.WriteLine($"{settingsFile} names no server: \"Url\" in \"Translation\".");
                return 1;
            }

            using var client = new HttpClient(new HttpClientHandler { AutomaticDecompression = DecompressionMethods.GZip });
            var versions = await client.GetFromJsonAsync<VersionOfTexts?[]>($"{url}/api/project/{project}/versions", Json);
            if (FindNewest(versions ?? [], release) is not { } version)
            {
                Console.Error.WriteLine($"The server has no texts for {release}.");
                return 1;
            }

            // The folder's name is the language. A separator at the end must go first, as
            // "texts/de/" would otherwise give an empty name.
            var language = Path.GetFileName(Path.TrimEndingDirectorySeparator(folder)).ToLowerInvariant();
            var sheet = await client.GetFromJsonAsync<Sheet>($"{url}/api/project/get/{project}/{version}/{language}", Json);
            if (sheet?.Content is not { } texts)
            {
                Console.Error.WriteLine($"The server has no texts of {version} in \"{language}\".");
                return 1;
            }

            Console.WriteLine($"{Write(texts, folder)} texts of {version}");
            return 0;
        }
        catch (Exception exception) when (exception is HttpRequestException or TaskCanceledException or JsonException or IOException or InvalidOperationException)
        {
            Console.Error.WriteLine(exception.Message);
            return 1;
        }
    }

    /// <summary>
    /// Compares only major and minor, so release 1.4 admits 1.4.7 but not 1.5.0. Names that don't
    /// parse are passed over; if nothing is left, or the release itself doesn't parse, Max gives
    /// null.
    /// </summary>
    private static Version? FindNewest(VersionOfTexts?[] versions, string release) => versions
        .Select(meta => Version.TryParse(meta?.Version, out var version) ? version : null)
        .Where(version => version != null && Version.TryParse(release, out var highest) && new Version(version.Major, version.Minor) <= highest)
        .Max();

    private static int Write(Dictionary<string, JsonElement> texts, string folder)
    {
        Directory.CreateDirectory(folder);
        // The fetched file is left out of the known keys because it is written anew below.
        // Counting it would drop the texts of the last fetch.
        var known = Directory.GetFiles(folder, "*.txt").Where(file => Path.GetFileName(file) != FileName)
            .SelectMany(TextLine.ReadAll).Select(text => text.Key).ToHashSet(StringComparer.OrdinalIgnoreCase);
        var lines = texts
            .Where(text => !known.Contains(text.Key) && text.Value.ValueKind == JsonValueKind.String)
            .Select(text => $"{text.Key} = {text.Value.GetString()!.ReplaceLineEndings("\\n")}")
            .ToArray();
        File.WriteAllLines(Path.Combine(folder, FileName), lines);
        return lines.Length;
    }

    private sealed record Settings(Server? Translation);

    private sealed record Server(string? Url, string? ApiKey);

    private sealed record VersionOfTexts(string? Version);

    private sealed record Sheet(Dictionary<string, JsonElement>? Content);
}
