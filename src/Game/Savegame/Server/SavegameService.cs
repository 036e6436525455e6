using System.Collections;

namespace Vostrel.Services.Savegame;

public sealed class SavegameService : Component, IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.SavegameService;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
