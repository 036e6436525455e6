using System.Collections;

namespace Pelorin.Manager;

public sealed class MobilePushNotificationsService : IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.NormalInitialization;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
