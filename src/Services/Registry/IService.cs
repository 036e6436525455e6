namespace Vostrel.Services;

/// <summary>
/// One feature of the game, found by its type in <see cref="ServiceManager"/>. Classes write down only the moments that
/// they care for; a class derived from a service can only override what its base class has as virtual.
/// </summary>
public interface IService
{
    /// <summary>It has its place in the registry; other services of its group may not have theirs yet.</summary>
    void OnRegister()
    {
    }

    /// <summary>
    /// It gives back what it holds, stops listening to services that stay, and leaves. Those of its own scene leave with it.
    /// </summary>
    void OnUnRegister()
    {
    }

    /// <summary>All services of its group are there: the time to listen to each other.</summary>
    void OnAllRegistered()
    {
    }

    void OnBeforeSceneChanged()
    {
    }

    /// <summary>A new scene, or another room of the clinic, is in place.</summary>
    void OnAfterSceneChanged()
    {
    }

    /// <summary>Every service has heard that the scene changed.</summary>
    void OnSceneReady()
    {
    }
}
