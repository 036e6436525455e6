/*
 * Starts the game from a single component with the lowest possible order. Created registers the
 * global services, connects the handlers that need them, tells the manager that the set is
 * complete, and only then begins the initialisation. From there on scene events take over: a
 * loaded scene adds its services to locationServices, and a coming scene change unregisters them
 * and empties the list.
 */
namespace Pelorin;

/// <summary>
/// The first of the game's code to run. It decides which services exist, and its node carries those that live as long
/// as the game does.
/// </summary>
[ComponentOrder(int.MinValue)]
public sealed partial class Bootstrap : Component
{
    /// <summary>The game's number on the support site.</summary>
    public const int GameId = 163;

    public const string AndroidId = "com.vostrel.pelorin";

    private readonly List<IService> locationServices = [];

    public static string SupportUrl => GameSettings.Current.SupportUrl;

    /// <summary>
    /// Reads and writes the shared settings, so a change shows at the next read; the debug lines
    /// take the value over only once, in Created.
    /// </summary>
    public static bool DevMode
    {
        get => GameSettings.Current.DevMode;
        set => GameSettings.Current.DevMode = value;
    }

    protected override void Created()
    {
        Log.Warning("Non Debug Build");
        Node.KeepAcrossScenes();
        Runtime.Renderer.DebugLines.AreShown = DevMode;
        CheatManager.AddTo(Node);
        RegisterGlobalServices();
        ListenToAccount();
        Run(TellThatNothingIsSaved());
        ChooseSavegameServer();
        Runtime.Scenes.Loaded += scene => RegisterLocalServices(scene.Name);
        ServiceManager.GetService<PelorinSceneService>().EventBeforeSceneChange += UnregisterLocalServices;
        ServiceManager.GetService<LocalizationService>().EventLocalizationInitialized += WarnIfOffline;
        ServiceManager.OnRegisteredAll();

        var initialization = ServiceManager.GetService<LoadingService>();
        // Both handlers are connected before InitializeLocation, so that even an event raised
        // during that call reaches them.
        initialization.EventServiceInitialized += Practice.Begin;
        initialization.EventEverythingInitialized += SetUpCrashReports;
        initialization.InitializeLocation(false);
        RegisterLateServices();
    }

    protected override void Started() => ServiceManager.GetService<LoadingService>().FpsTarget = 60;

    private void RegisterLocalService<T>() where T : class, IService, new() =>
        locationServices.Add(ServiceManager.Register<T>());

    private void UnregisterLocalServices()
    {
        foreach (var service in locationServices)
        {
            ServiceManager.UnRegister(service);
        }

        // Without this, the next scene change would unregister the same services a second time.
        locationServices.Clear();
    }

    /// <summary>Developers don't play on the players' server.</summary>
    private static void ChooseSavegameServer()
    {
        var savegame = ServiceManager.GetService<SavegameService>();
        // Otherwise Init is not called here, and the service keeps the server it already has.
        if (DevMode)
        {
            savegame.Init(savegame.Settings.ApiKeyDev, useDevServer: true, savegame.Settings.ApiVersion);
        }
    }

    private static void WarnIfOffline()
    {
        if (Runtime.Platform.Network.Reachability == Reachability.None)
        {
            ShowNoInternetPopup();
        }
    }
}
