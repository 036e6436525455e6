/*
 * A component with no start-up work: IsInitialized turns true once the caller steps the enumerator
 * of Initialize.
 */
using System.Collections;

namespace Vostrel.Services.Serialization;

public sealed class SerializationService : Component, IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.SerializationService;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
