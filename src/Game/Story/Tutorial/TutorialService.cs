using System.Collections;

namespace Pelorin.Manager;

public sealed class TutorialService : Component, IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.ConfigService;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
