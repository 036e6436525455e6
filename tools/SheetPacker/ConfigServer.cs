/*
 * Talks to the config server over HTTP: fetches the newest sheets of a release, shows one sheet or
 * sends one. Ask is the way in; it reads address and key from the settings, runs the caller's
 * question on a new server object and disposes of it afterwards. Fetch, Show and Send return
 * whether it went well, which Ask turns into the exit code, and leave the handling of exceptions
 * to Ask.
 */
using System.Net;
using System.Text.Encodings.Web;
using System.Text.Json;
using Vostrel.Engine.Json;
using Vostrel.Modules.Configuration;

namespace Pelorin.SheetPacker;

/// <summary>The server that hands sheets out to players, as the section "Config" of the settings names it.</summary>
internal sealed class ConfigServer : IDisposable
{
    private readonly HttpClient client = new(new HttpClientHandler { AutomaticDecompression = DecompressionMethods.GZip });
    private readonly string projects;
    private readonly string project;

    private ConfigServer(ConfigSettings settings)
    {
        projects = $"{settings.Url}/api/project";
        project = $"{projects}/{settings.ApiKey}";
        // Sends the body of a post at once instead of waiting for the server's "100 Continue".
        client.DefaultRequestHeaders.ExpectContinue = false;
        client.DefaultRequestHeaders.Add("apikey", settings.ApiKey);
    }

    /// <summary>Says in one line what goes wrong on the way.</summary>
    /// <returns>What the program ends with.</returns>
    public static async Task<int> Ask(string settingsFile, Func<ConfigServer, Task<bool>> question)
    {
        // A timeout of HttpClient arrives as TaskCanceledException, so it is caught like a broken
        // connection. Exceptions of kinds not listed get through.
        try
        {
            if (JsonText.Read<Settings>(File.ReadAllText(settingsFile), JsonRules.AnyCase)?.Config is not { Url.Length: > 0 } settings)
            {
                Console.Error.WriteLine($"{settingsFile} names no server: \"Url\" in \"Config\".");
                return 1;
            }

            using var server = new ConfigServer(settings);
            return await question(server) ? 0 : 1;
        }
        catch (Exception exception) when (exception is HttpRequestException or TaskCanceledException or JsonException or IOException or InvalidOperationException)
        {
            Console.Error.WriteLine(exception.Message);
            return 1;
        }
    }

    /// <summary>Writes the sheets that the game knows; names from outside are no paths.</summary>
    public async Task<bool> Fetch(string release, string folder)
    {
        var versions = await Read<VersionMeta?[]>($"{project}/versions/{release}") ?? [];
        // OfType drops null entries, and MaxBy gives null for an empty list, so a reply without
        // any usable version ends here. The highest Weight wins, not the highest version number.
        if (versions.OfType<VersionMeta>().MaxBy(version => version.Weight) is not { } newest)
        {
            Console.Error.WriteLine($"The server has no sheets for {release}.");
            return false;
        }

        var reply = await Read<ConfigServerResponse>($"{project}/config/{newest.Version}/structured");
        if (reply?.Configs is not { Length: > 0 } sheets)
        {
            Console.Error.WriteLine($"The server has no sheets of {newest.Version}.");
            return false;
        }

        Directory.CreateDirectory(folder);
        foreach (var sheet in sheets)
        {
            // A null entry or a sheet unknown to GameSheet matches nothing and is skipped. Case
            // doesn't matter, but the file gets the name as GameSheet spells it.
            if (GameSheet.All.FirstOrDefault(known => known.Name.Equals(sheet?.Name, StringComparison.OrdinalIgnoreCase)) is { } found)
            {
                File.WriteAllText(Path.Combine(folder, $"{found.Name}.json"), sheet!.Content);
                Console.WriteLine($"{found.Name} {newest.Version}");
            }
        }

        return true;
    }

    public async Task<bool> Show(string version, string sheet)
    {
        // An error status makes GetStringAsync throw, so there is no false to return.
        Console.WriteLine(await client.GetStringAsync($"{project}/config/{Uri.EscapeDataString(sheet)}/{version}"));
        return true;
    }

    /// <summary>All letters beyond ASCII are escaped, since the server takes no others.</summary>
    public async Task<bool> Send(string release, string file)
    {
        // Comments and trailing commas are allowed in the file and are gone once it is serialized
        // again.
        using var sheet = JsonDocument.Parse(File.ReadAllText(file), new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        using var form = new FormUrlEncodedContent(new Dictionary<string, string>
        {
            ["configName"] = Path.GetFileNameWithoutExtension(file),
            ["data"] = JsonSerializer.Serialize(sheet, new JsonSerializerOptions { Encoder = JavaScriptEncoder.Default }),
            ["versionNumber"] = release,
        });
        // PostAsync doesn't throw on an error status, so the server's answer is printed either way
        // and the status decides the result.
        using var reply = await client.PostAsync($"{projects}/config/import/json", form);
        Console.WriteLine(await reply.Content.ReadAsStringAsync());
        return reply.IsSuccessStatusCode;
    }

    /// <summary>
    /// The client owns its handler and disposes of it too.
    /// </summary>
    public void Dispose() => client.Dispose();

    private async Task<T?> Read<T>(string address) => JsonText.Read<T>(await client.GetStringAsync(address), JsonRules.AnyCase);

    private sealed class Settings
    {
        public ConfigSettings? Config { get; set; }
    }
}
