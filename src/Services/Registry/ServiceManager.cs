namespace Vostrel.Services;

/// <summary>Where the services of the running game find each other.</summary>
public static class ServiceManager
{
    /// <summary>Raised once, at the end of the current registration group.</summary>
    public static event Action? EventAllRegistered
    {
        add => Registry.EventAllRegistered += value;
        remove => Registry.EventAllRegistered -= value;
    }

    private static ServiceRegistry Registry => Runtime.Current.Belongings.Get<ServiceRegistry>();

    /// <summary>Makes a plain service, or takes a component from the loaded scenes and adds it where none is.</summary>
    public static T Register<T>() where T : class, IService, new() =>
        Registry.FindRegistered<T>() ?? Registry.Add(ComponentHolder.Obtain<T>("SERVICES"));

    public static T Register<T>(T service) where T : class, IService =>
        Registry.FindRegistered<T>() ?? Registry.Add(service);

    /// <summary>The service registered as that type, else the first one that is of that type.</summary>
    public static T GetService<T>() where T : class => Registry.Find<T>()
        ?? throw new InvalidOperationException($"Service {typeof(T).Name} NOT registered!");

    /// <summary>For what only some scenes bring.</summary>
    public static T? FindService<T>() where T : class => Registry.Find<T>();

    public static bool HasService<T>() where T : class => Registry.Find<T>() != null;

    public static List<T> GetServices<T>() where T : class => Registry.All.OfType<T>().ToList();

    public static List<T> GetServices<T>(Predicate<IService> test) where T : class =>
        Registry.All.Where(service => test(service)).Cast<T>().ToList();

    public static void UnRegister<T>() where T : class => Registry.Remove(typeof(T));

    /// <summary>Removes what is registered as the service's own type; one registered as an interface stays.</summary>
    public static void UnRegister(IService service) => Registry.Remove(service.GetType());

    /// <summary>Closes the registration group: those who came since the last time hear that all are there.</summary>
    public static void OnRegisteredAll() => Registry.CloseGroup();

    public static void OnBeforeSceneChanged() =>
        Registry.Tell("before scene changed", static service => service.OnBeforeSceneChanged());

    public static void OnAfterSceneChanged()
    {
        Registry.Tell("after scene changed", static service => service.OnAfterSceneChanged());
        Registry.Tell("scene ready", static service => service.OnSceneReady());
    }
}
