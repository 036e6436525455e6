using System.Collections;
using Vostrel.Services.Savegame.Submodules.SaveLoad;

namespace Pelorin;

/// <summary>What the player has reached, owns and has chosen. All of it is saved.</summary>
public sealed partial class PlayerAccountService : Component, IInitializeableService
{
    /// <summary>The saved state is there; raised again whenever another state replaces it.</summary>
    public event Action? OnPlayerAccountInit;

    public bool IsInitialized { get; private set; }

    public string InitializeMessage => "Initializing Player Account ...";

    public int Priority => (int)GameInitializingPriorities.NormalInitialization;

    private static GameConstantTemplate Constants => ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate();

    /// <summary>By the server's clock.</summary>
    private static DateTime Now => ServiceManager.GetService<TimeService>().UtcNow;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        OnPlayerAccountInit?.Invoke();
        yield break;
    }

    public void Save() => ServiceManager.GetService<SaveLoadService>().Save();

    public void CloseGame() => Runtime.Quit();
}
