/*
 * Checks that the two download tools turn server replies into files and report the outcome as an
 * exit code. A local web server answers both tools. Fetch writes the settings to a temporary
 * folder, asks ConfigServer and then TextServer with the same file, and expects 0 or 1 from both.
 * The folder also takes the results, and Dispose deletes it with its contents.
 */
using Pelorin.SheetPacker;
using Pelorin.TextPacker;

namespace Pelorin.Tests.Config;

/// <summary>Tools get sheets and texts from the servers that hand them out to players.</summary>
public sealed class FetchTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("""[{"version":"1.3.9"},{"version":"1.4.2"}]""", """{"configs":[{"Name":"rewards","Content":"[]"}],"content":{"txt_loading":"From afar"}}""", true)]
    [InlineData("""[{"version":"1.4.2"}]""", """{"message":"Not today"}""", false)]
    [InlineData("""[null,{"version":null}]""", "", false)]
    [InlineData("""{"message":"Not today"}""", "", false)]
    public async Task WhatTheServerHasBecomesFiles(string versions, string content, bool success)
    {
        // One server plays both roles: an address containing "versions" gets the version list, and
        // other requests get the content. The single content reply therefore holds sheets under
        // "configs" and texts under "content". Both replies are sent gzipped.
        using var server = new LocalWebServer(request => new(200, GZipCompressor.Compress(request.RawUrl!.Contains("versions") ? versions : content)));
        await Fetch($$"""{ "Config": { "Url": "{{server.Address}}" }, "Translation": { "Url": "{{server.Address}}" } }""", success);
        Assert.Equal(success, File.Exists(Path.Combine(folder, "Rewards.json")));
        Assert.Equal(success, File.Exists(Path.Combine(folder, "fetched.txt")));
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{ "Config": null, "Translation": { "Url": null } }""")]
    [InlineData("""{ "Config": { "Url": "no address" }, "Translation": { "Url": "no address" } }""")]
    public Task SettingsMayNameNoServer(string settings) => Fetch(settings, success: false);

    private async Task Fetch(string settings, bool success)
    {
        var file = Path.Combine(folder, "settings.json");
        File.WriteAllText(file, settings);
        // Both tools must agree on the outcome, so a case that breaks only one of them fails here.
        Assert.Equal(success ? 0 : 1, await ConfigServer.Ask(file, server => server.Fetch("1.4", folder)));
        Assert.Equal(success ? 0 : 1, await TextServer.Fetch(file, "1.4", folder));
    }
}
