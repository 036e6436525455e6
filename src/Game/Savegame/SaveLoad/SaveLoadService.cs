/*
 * Owns the store of saved values that the rest of this class reads and writes by id. Stepping
 * Initialize runs Load, which announces that the values can be asked for.
 */
using System.Collections;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>The one way to everything that is saved.</summary>
public sealed partial class SaveLoadService : IInitializeableService
{
    private readonly SavegameData store = new();

    public event Action? EventBlobsLoaded;

    /// <summary>Nothing was ever saved on this machine.</summary>
    public bool FirstStart { get; private set; } = true;

    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.SaveLoadService;

    public IEnumerator Initialize()
    {
        Load(showSaveDialog: false);
        yield break;
    }

    public void Load(bool showSaveDialog)
    {
        // Set before the event is raised, so that its handlers already find the service
        // initialized.
        IsInitialized = true;
        EventBlobsLoaded?.Invoke();
    }

    public void Save() => FirstStart = false;
}
