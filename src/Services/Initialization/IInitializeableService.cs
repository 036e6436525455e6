using System.Collections;

namespace Vostrel.Services;

/// <summary>A service that needs time to start: it takes part in the initialisation passes behind the loading screen.</summary>
public interface IInitializeableService : IService
{
    /// <summary>Passes leave out those who are.</summary>
    bool IsInitialized { get; }

    /// <summary>From 0 to 1.</summary>
    float Progress => IsInitialized ? 1 : 0;

    string InitializeMessage => "";

    /// <summary>Lower ones run first; see <see cref="GameInitializingPriorities"/>.</summary>
    int Priority { get; }

    /// <summary>The work itself, a step a frame.</summary>
    IEnumerator Initialize();

    IEnumerator Deinitialize()
    {
        yield break;
    }

    /// <summary>Called at the end of every pass, also for those who were ready before it.</summary>
    void OnEverythingInitialized()
    {
    }
}
