using System.Collections;

namespace Pelorin;

public sealed class PlayerAccountService : Component, IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.NormalInitialization;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
