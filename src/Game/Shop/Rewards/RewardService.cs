using System.Collections;

namespace Pelorin.Payment;

public sealed class RewardService : Component, IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.ConfigService;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
