using System.Collections;

namespace Vostrel.Services.SdkConsent;

public sealed class SDKConsentService : Component, IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.PreInitialization;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
