namespace Vostrel.Modules;

/// <summary>A service that owns one module: it makes it, sets its options and lets it go with itself.</summary>
public abstract class ModuleService<T> : Component, IService where T : class, IModule, new()
{
    protected T Module { get; private set; } = null!;

    public void OnRegister()
    {
        Module = ComponentHolder.Obtain<T>(ModuleManager.HolderName);
        PreRegisterModule();
        Module.OnRegister();
        OnRegisterService();
    }

    public void OnUnRegister()
    {
        OnUnRegisterService();
        Module.Dispose();
    }

    public void OnAllRegistered()
    {
        Module.OnGameInitialized();
        OnAllServicesRegistered();
    }

    public virtual void OnBeforeSceneChanged()
    {
    }

    public virtual void OnAfterSceneChanged()
    {
    }

    public virtual void OnSceneReady()
    {
    }

    protected virtual void OnRegisterService()
    {
    }

    /// <summary>The module is there but not set up yet: its options are set here.</summary>
    protected virtual void PreRegisterModule()
    {
    }

    protected virtual void OnUnRegisterService()
    {
    }

    protected virtual void OnAllServicesRegistered()
    {
    }
}
