/*
 * Holds what outlives one run of the game: a temporary data folder, a content server, a language
 * and extra assets. Start builds a new platform and host around them, so a second Start finds the
 * files that the first one left. UseServer writes settings.json into that folder and therefore has
 * to come before the Start that is to read it. Start returns once the loading service reports that
 * everything is initialized, or fails the test after 20 seconds.
 */
using System.Globalization;
using Vostrel.Engine.Application;
using Vostrel.Engine.Assets;
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Storage;
using Vostrel.Engine.Web;
using Vostrel.Services;

namespace Pelorin.Tests.Config;

/// <summary>A player's machine, on which the game can be started again and again.</summary>
internal sealed class Machine
{
    public DataFolder Data { get; } = DataFolder.Temporary();

    public ContentServer Server { get; } = new();

    public string Language { get; set; } = "en-GB";

    /// <summary>Files beside those that the game comes with.</summary>
    public AssetTable<string> MoreAssets { get; } = [];

    /// <summary>
    /// The text in more is pasted straight behind the ApiKey value, so it has to begin with a
    /// comma, as in , "Name": 1.
    /// </summary>
    public Machine UseServer(string address = ContentServer.Address, string more = "")
    {
        Data.WriteText("settings.json", $$"""
            {
              "Config": { "Url": "{{address}}", "ApiKey": "game"{{more}} },
              "Translation": { "Url": "{{address}}", "ToolUrl": "{{address}}", "ApiKey": "game", "AllowCreatingMissingEntries": true }
            }
            """);
        return this;
    }

    /// <summary>Until the loading screen would leave.</summary>
    public HeadlessHost Start(IWebTransport? transport = null)
    {
        CultureInfo.CurrentUICulture = CultureInfo.GetCultureInfo(Language);
        var content = ContentFolder.BesideProgram();
        var platform = new Platform(PelorinGame.Program, Data, content, transport ?? Server, new Browser(_ => { }));
        platform.Assets.WaitsForLoads = true;
        platform.Assets.Add(new BothSources(new ContentFiles<string>(content, File.ReadAllText, ".json", ".txt"), MoreAssets));
        var host = new HeadlessHost(platform);
        PelorinGame.Start(host.Runtime);
        var end = DateTime.UtcNow.AddSeconds(20);
        // The service may appear only after some steps, so its presence is asked before its state.
        while (!ServiceManager.HasService<LoadingService>() || !ServiceManager.GetService<LoadingService>().EveryThingInitialized)
        {
            Assert.True(DateTime.UtcNow < end, "The game never started.");
            host.Step();
        }

        return host;
    }

    private sealed class BothSources(IAssetSource<string> shipped, IAssetSource<string> more) : IAssetSource<string>
    {
        public IEnumerable<string> Names => shipped.Names.Union(more.Names);

        /// <summary>
        /// An extra asset hides a shipped one of the same name; null from the extras falls through
        /// to the shipped files.
        /// </summary>
        public string? Load(string name) => more.Load(name) ?? shipped.Load(name);
    }
}
