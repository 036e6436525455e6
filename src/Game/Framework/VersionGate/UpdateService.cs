/*
 * Reports itself initialized as soon as the iterator from Initialize is first advanced, without
 * waiting.
 */
using System.Collections;

namespace Pelorin.Manager;

public sealed class UpdateService : IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => -1991;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
