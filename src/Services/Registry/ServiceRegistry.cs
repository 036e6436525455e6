namespace Vostrel.Services;

/// <summary>The services of one game, in the order in which they were registered.</summary>
internal sealed class ServiceRegistry
{
    // The order of this map is the order of all broadcasts: places of removed services are filled again, last one first.
    private readonly Dictionary<Type, IService> services = [];
    private readonly Queue<IService> currentGroup = new();

    public event Action? EventAllRegistered;

    public IEnumerable<IService> All => services.Values;

    public T? Find<T>() where T : class =>
        services.TryGetValue(typeof(T), out var exact) ? (T)exact : services.Values.OfType<T>().FirstOrDefault();

    /// <summary>For those about to register a second one.</summary>
    public T? FindRegistered<T>() where T : class
    {
        if (!services.TryGetValue(typeof(T), out var registered))
        {
            return null;
        }

        Log.Warning($"[Services] - Service {typeof(T).Name} already registered!");
        return (T)registered;
    }

    public T Add<T>(T service) where T : class, IService
    {
        services.Add(typeof(T), service);
        currentGroup.Enqueue(service);
        service.OnRegister();
        return service;
    }

    public void Remove(Type type)
    {
        if (services.TryGetValue(type, out var service))
        {
            service.OnUnRegister();
            services.Remove(type);
        }
    }

    public void CloseGroup()
    {
        LogMoment("everything registered");
        while (currentGroup.TryDequeue(out var service))
        {
            // After a scene that failed to load, some of its services are still waiting here.
            if (service is not Component { IsAlive: false })
            {
                service.OnAllRegistered();
            }
        }

        var handlers = EventAllRegistered;
        EventAllRegistered = null;
        handlers?.Invoke();
    }

    public void Tell(string moment, Action<IService> call)
    {
        LogMoment(moment);
        foreach (var service in services.Values)
        {
            call(service);
        }
    }

    private static void LogMoment(string moment) => Log.Info($"<color=#f48c42><b>[ Services ] - {moment}</b></color>");
}
