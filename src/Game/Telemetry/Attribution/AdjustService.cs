/*
 * Reports itself initialized without waiting for anything; as an iterator, Initialize sets the
 * flag only when it is first advanced.
 */
using System.Collections;

namespace Vostrel.Services.Adjust;

public sealed class AdjustService : Component, IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => -2030;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
