using System.Net.Http.Json;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Pelorin.SheetPacker;

/// <summary>The server that hands sheets out to players, as the section "Config" of the settings names it.</summary>
internal sealed class ConfigServer
{
    private readonly HttpClient client = new();
    private readonly string project;

    public ConfigServer(string settingsFile)
    {
        using var settings = JsonDocument.Parse(File.ReadAllText(settingsFile), new() { CommentHandling = JsonCommentHandling.Skip });
        var section = settings.RootElement.GetProperty("Config").Deserialize<Vostrel.Modules.Configuration.ConfigSettings>()!;
        if (section.Url.Length == 0)
        {
            throw new InvalidOperationException("The settings name no server.");
        }

        project = $"{section.Url}/api/project";
        client.DefaultRequestHeaders.ExpectContinue = false;
        client.DefaultRequestHeaders.Add("apikey", section.ApiKey);
        Versions = $"{project}/{section.ApiKey}";
    }

    private string Versions { get; }

    /// <summary>Writes the sheets that the game knows; names from outside are no paths.</summary>
    public async Task<int> Fetch(string release, string folder)
    {
        var versions = await client.GetFromJsonAsync<VersionMeta[]>($"{Versions}/versions/{release}") ?? [];
        if (versions.MaxBy(version => version.Weight) is not { } newest)
        {
            Console.Error.WriteLine($"The server has no sheets for {release}.");
            return 1;
        }

        using var reply = JsonDocument.Parse(await client.GetStringAsync($"{Versions}/config/{newest.Version}/structured"));
        Directory.CreateDirectory(folder);
        foreach (var sheet in reply.RootElement.GetProperty("configs").EnumerateArray())
        {
            if (GameSheet.All.FirstOrDefault(known => known.Name == sheet.GetProperty("Name").GetString()) is { } found)
            {
                File.WriteAllText(Path.Combine(folder, $"{found.Name}.json"), sheet.GetProperty("Content").GetString());
                Console.WriteLine(found.Name);
            }
        }

        return 0;
    }

    /// <summary>All letters beyond ASCII are escaped, since the server takes no others.</summary>
    public async Task<int> Send(string release, string file)
    {
        using var sheet = JsonDocument.Parse(File.ReadAllText(file), new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        using var form = new FormUrlEncodedContent(new Dictionary<string, string>
        {
            ["configName"] = Path.GetFileNameWithoutExtension(file),
            ["data"] = JsonSerializer.Serialize(sheet, new JsonSerializerOptions { Encoder = JavaScriptEncoder.Default }),
            ["versionNumber"] = release,
        });
        using var reply = await client.PostAsync($"{project}/config/import/json", form);
        Console.WriteLine(await reply.Content.ReadAsStringAsync());
        return reply.IsSuccessStatusCode ? 0 : 1;
    }
}
