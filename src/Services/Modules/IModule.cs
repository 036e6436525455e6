namespace Vostrel.Modules;

/// <summary>The mechanism behind a service: layers of popups, downloads, the store, input.</summary>
public interface IModule
{
    void OnRegister()
    {
    }

    /// <summary>Every service of the owner's group is registered.</summary>
    void OnGameInitialized()
    {
    }

    void Dispose()
    {
    }
}
