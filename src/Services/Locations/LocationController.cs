namespace Vostrel.Services.GameLocations;

/// <summary>The services that only one place has.</summary>
public abstract class LocationController
{
    private readonly List<IService> locationServices = [];
    private Action? onFinishedLoading;

    private static LoadingService Initialization => ServiceManager.GetService<LoadingService>();

    public virtual void RegisterSupportSceneServices(string sceneName)
    {
    }

    public abstract void RegisterServices();

    public virtual void DisposeLocation()
    {
        Initialization.EventEverythingInitialized -= onFinishedLoading;
        locationServices.ForEach(ServiceManager.UnRegister);
    }

    /// <param name="initial">The player comes in, and is not just back from a room inside.</param>
    /// <param name="onInitialized">Called once all services of the place are ready.</param>
    public void InitializeLocation(bool initial, Action onInitialized)
    {
        if (initial)
        {
            RegisterServices();
        }

        ServiceManager.OnAfterSceneChanged();
        if (initial)
        {
            ServiceManager.OnRegisteredAll();
        }

        onFinishedLoading = onInitialized;
        Initialization.EventEverythingInitialized += onFinishedLoading;
        Initialization.InitializeLocation(false);
    }

    protected void RegisterService<T>() where T : class, IService, new() => locationServices.Add(ServiceManager.Register<T>());
}
