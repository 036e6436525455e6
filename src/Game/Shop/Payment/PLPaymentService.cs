using System.Collections;

namespace Pelorin.Payment;

public sealed class PLPaymentService : Component, IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => -1;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
