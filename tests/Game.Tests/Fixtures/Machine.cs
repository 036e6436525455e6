namespace Pelorin.Tests.Savegame;

/// <summary>A player's machine, on which the game is started again and again. Its files outlive each run.</summary>
internal sealed class Machine : IDisposable
{
    private readonly DataFolder files = DataFolder.Temporary();

    public Machine() => Directory.CreateDirectory(Folder);

    public HeadlessHost Host { get; private set; } = null!;

    public string Folder => files.PathOf("");

    /// <summary>Where requests go that the game doesn't answer itself.</summary>
    public IWebTransport Network { get; set; } = new NoTransport();

    /// <summary>What is different about this machine, before the game starts on it.</summary>
    public Action<Platform>? Prepare { get; set; }

    /// <summary>The player was asked before who may follow what they do.</summary>
    public bool HasConsent { get; init; } = true;

    public string SceneName => Host.Runtime.Scenes.Active.Name;

    public Runtime Runtime => Host.Runtime;

    public List<string> OpenedPages { get; } = [];

    public bool HasBrowser { get; set; } = true;

    public static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public string FileOf(string name) => Path.Combine(Folder, name);

    /// <summary>The player's own settings, as they stand in the file.</summary>
    public void Set(string settings) => File.WriteAllText(FileOf("settings.json"), settings);

    /// <summary>Starts the game and waits for the first scene.</summary>
    /// <param name="onceServicesAreThere">Called before they begin to initialise.</param>
    public PlayerAccountService Start(Action? onceServicesAreThere = null)
    {
        Open();
        onceServicesAreThere?.Invoke();
        StepUntil(() => SceneName is not ("" or "Loading"));
        return Account;
    }

    /// <summary>Starts the game, but only until its services are ready.</summary>
    public void StartServices() => StartUntil(() => ServiceManager.GetService<LoadingService>().EveryThingInitialized);

    /// <summary>Starts the game, but only so far.</summary>
    public void StartUntil(Func<bool> condition)
    {
        Open();
        StepUntil(condition);
    }

    public void StepUntil(Func<bool> condition)
    {
        for (var steps = 0; !condition(); steps++)
        {
            Assert.True(steps * HeadlessHost.FrameSeconds < 600, "The game waits for ever.");
            Host.Step();
        }
    }

    public void WaitForClinic() => StepUntil(() =>
        SceneName == SceneNames.Environment && ServiceManager.GetService<EnvironmentService>().GetCurrentEnvironmentType() != EnvironmentType.None);

    public void StepSeconds(double seconds) => Host.StepSeconds(seconds);

    /// <param name="act">Ends the program there, or keeps a copy of the machine.</param>
    /// <param name="step">Only before those: "write", "flush" or "rename", with which a file takes the place of another.</param>
    public void BeforeEachChangeOfTheDisk(Action act, string? step = null) =>
        Host.Runtime.Platform.Data.BeforeStep = next =>
        {
            if (step == null || step == next)
            {
                act();
            }
        };

    /// <summary>Another machine with the files that this one has now.</summary>
    public Machine Copy()
    {
        var copy = new Machine { HasConsent = HasConsent };
        foreach (var file in Directory.GetFiles(Folder, "*", SearchOption.AllDirectories))
        {
            var place = copy.FileOf(Path.GetRelativePath(Folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            File.Copy(file, place);
        }

        return copy;
    }

    public void Quit()
    {
        Host.Runtime.Quit();
        Host.Step();
    }

    // Tests keep lists of machines, and each game holds some hundred megabytes of pictures.
    public void Dispose() => Host = null!;

    private void OpenPage(Uri page)
    {
        Assert.True(HasBrowser);
        OpenedPages.Add(page.AbsoluteUri);
    }

    private void Open()
    {
        var platform = new Platform(
            PelorinGame.Program, new DataFolder(Folder), ContentFolder.BesideProgram(), Network, new Browser(OpenPage));
        platform.Device.Clock = TestClock.Shared;
        platform.Network.Override ??= Reachability.LocalNetwork;
        platform.Assets.WaitsForLoads = platform.Web.WaitsForPictures = true;
        if (HasConsent)
        {
            GivenConsent.On(platform);
        }

        Prepare?.Invoke(platform);
        Host = new HeadlessHost(platform);
        PelorinGame.Start(Host.Runtime);
        StepUntil(ServiceManager.HasService<LoadingService>);
    }
}
