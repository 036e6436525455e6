/*
 * Sets up a Machine whose texts come from the shipped files and MoreAssets and whose requests go
 * to a ContentServer. Call UseServer first to write the settings, then Start or StartWith, which
 * return once loading is complete. The same object can be started repeatedly; the data folder
 * stays, so a later start finds what an earlier one stored.
 */
using System.Globalization;

namespace Pelorin.Tests.Config;

/// <summary>A player's machine from which a server with sheets and texts can be reached.</summary>
internal sealed class ContentMachine : IDisposable
{
    public ContentMachine()
    {
        Data = new(Game.Folder);
        Game.Prepare = platform => platform.Assets.Add(
            new BothSources(new ContentFiles<string>(ContentFolder.BesideProgram(), File.ReadAllText, ".json", ".txt"), MoreAssets));
    }

    public Machine Game { get; } = new();

    public DataFolder Data { get; }

    public ContentServer Server { get; } = new();

    /// <summary>What the system speaks.</summary>
    public string Language { get; set; } = "en-GB";

    /// <summary>Files beside those that the game comes with.</summary>
    public AssetTable<string> MoreAssets { get; } = [];

    /// <summary>
    /// The text in more is pasted behind the last Config entry, so it has to begin with a comma. A
    /// later call without it drops what was added.
    /// </summary>
    public ContentMachine UseServer(string address = ContentServer.Address, string more = "")
    {
        Game.Set($$"""
            {
              "Config": { "Url": "{{address}}", "ApiKey": "game"{{more}} },
              "Translation": { "Url": "{{address}}", "ToolUrl": "{{address}}", "ApiKey": "game", "AllowCreatingMissingEntries": true }
            }
            """);
        return this;
    }

    public void Start(IWebTransport? network = null) => StartWith(() => { }, network);

    /// <param name="onceServicesAreThere">Called before they begin to initialise.</param>
    public void StartWith(Action onceServicesAreThere, IWebTransport? network = null)
    {
        CultureInfo.CurrentUICulture = CultureInfo.GetCultureInfo(Language);
        Game.Network = network ?? Server;
        // Stops as soon as the services exist, which leaves a moment to add listeners before the
        // first of them initialises.
        Game.StartUntil(() => true);
        onceServicesAreThere();
        Game.StepUntil(() => ServiceManager.GetService<LoadingService>().EveryThingInitialized);
    }

    public void Dispose() => Game.Dispose();

    private sealed class BothSources(IAssetSource<string> shipped, IAssetSource<string> more) : IAssetSource<string>
    {
        public IEnumerable<string> Names => shipped.Names.Union(more.Names);

        /// <summary>
        /// An added file hides the shipped one of the same name.
        /// </summary>
        public string? Load(string name) => more.Load(name) ?? shipped.Load(name);
    }
}
