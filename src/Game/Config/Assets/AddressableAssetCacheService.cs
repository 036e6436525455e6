/*
 * Loads nothing: its start-up step only reports itself as initialised, at the priority that is
 * named for serialization.
 */
using System.Collections;

namespace Assets.Scripts.AddressableAssets;

public sealed class AddressableAssetCacheService : Component, IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.SerializationService;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
