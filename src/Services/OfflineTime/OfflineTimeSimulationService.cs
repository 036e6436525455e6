using System.Collections;

namespace Vostrel.Services.OfflineTimeSimulation;

public sealed class OfflineTimeSimulationService : Component, IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.OfflineTimeSimulation;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
