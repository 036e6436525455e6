using System.Collections;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

public sealed class SaveLoadService : IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.SaveLoadService;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
