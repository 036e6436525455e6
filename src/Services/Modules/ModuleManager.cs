/*
 * Keeps one module per type in an ordered registry, which the current Runtime's belongings hold.
 * Registering adds a module and then calls its OnRegister; unregistering calls Dispose and then
 * drops the entry. The key is the type argument, not the module's runtime type, so a module has to
 * be asked for by the type it was registered with.
 */
namespace Vostrel.Modules;

/// <summary>Modules that stand on their own, without a service that owns them.</summary>
public static class ModuleManager
{
    internal const string HolderName = "MODULES";

    private static OrderedDictionary<Type, IModule> Modules => Runtime.Current.Belongings.Get<Registry>().Modules;

    public static T RegisterModule<T>() where T : class, IModule, new()
    {
        if (Modules.TryGetValue(typeof(T), out var registered))
        {
            Log.Warning($"[Modules] - Module {typeof(T).Name} already registered!");
            return (T)registered;
        }

        var module = ComponentHolder.Obtain<T>(HolderName);
        // Entered before OnRegister runs, so GetModule already finds the module while it sets
        // itself up.
        Modules.Add(typeof(T), module);
        module.OnRegister();
        return module;
    }

    /// <summary>Returns the module also where it can't be registered: a warning tells why.</summary>
    public static T RegisterModule<T>(T module) where T : class, IModule
    {
        try
        {
            // Add throws on a key that is taken: the earlier module stays, and the new one is
            // returned without OnRegister having run.
            Modules.Add(typeof(T), module);
            module.OnRegister();
        }
        catch (Exception exception)
        {
            Log.Warning($"Module cannot be registered! {exception}");
        }

        return module;
    }

    public static T? GetModule<T>() where T : class, IModule => (T?)Modules.GetValueOrDefault(typeof(T));

    public static void UnregisterModule<T>() where T : class, IModule
    {
        if (Modules.TryGetValue(typeof(T), out var module))
        {
            module.Dispose();
            Modules.Remove(typeof(T));
        }
    }

    /// <summary>The last one that came goes first.</summary>
    public static void UnregisterAllModules()
    {
        while (Modules.Count > 0)
        {
            Modules.GetAt(Modules.Count - 1).Value.Dispose();
            Modules.RemoveAt(Modules.Count - 1);
        }
    }

    private sealed class Registry
    {
        public OrderedDictionary<Type, IModule> Modules { get; } = [];
    }
}
