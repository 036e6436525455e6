using System.Collections;

namespace Pelorin;

/// <summary>What the player has reached, owns and has chosen. All of it is saved.</summary>
public sealed partial class PlayerAccountService : Component, IInitializeableService
{
    /// <summary>
    /// Raised before <see cref="OnPlayerAccountInit"/>, for changes to a state that was just loaded. They are saved together.
    /// </summary>
    public event Action? OnStateLoaded;

    /// <summary>The saved state is there; raised again whenever another state replaces it.</summary>
    public event Action? OnPlayerAccountInit;

    private int openChanges;
    private bool owesSave;

    public bool IsInitialized { get; private set; }

    public string InitializeMessage => "Initializing Player Account ...";

    public int Priority => (int)GameInitializingPriorities.NormalInitialization;

    /// <summary>False while nothing of what happens is kept, as for developers who try a level.</summary>
    public bool CanSave => !DontSave && Saved.CanSave;

    private static SaveLoadService Saved => ServiceManager.GetService<SaveLoadService>();

    internal GameConstantTemplate Constants => ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate();

    /// <summary>By the server's clock.</summary>
    internal DateTime Now => ServiceManager.GetService<TimeService>().UtcNow;

    /// <summary>The savegame was loaded before, or there is none: a player without one begins anew.</summary>
    public IEnumerator Initialize()
    {
        PlayerInfoLoaded();
        Saved.EventBlobsLoaded += PlayerInfoLoaded;
        Saved.EventLoadByTokenSuccess += OnAccountTransferred;
        ListenToConnection();
        yield break;
    }

    public void OnUnRegister()
    {
        Saved.EventBlobsLoaded -= PlayerInfoLoaded;
        Saved.EventLoadByTokenSuccess -= OnAccountTransferred;
        StopListeningToConnection();
    }

    public void Save()
    {
        owesSave = openChanges > 0;
        if (!DontSave && !owesSave)
        {
            Saved.Save();
        }
    }

    /// <summary>Whenever the game may end: either all of these changes are saved or none.</summary>
    public void SaveTogether(Action changes)
    {
        openChanges++;
        try
        {
            changes();
        }
        finally
        {
            if (--openChanges == 0 && owesSave)
            {
                Save();
            }
        }
    }

    /// <summary>For what was paid for: either all of these changes are saved or none.</summary>
    /// <returns>Whether they are, so that not even a power cut takes them away.</returns>
    public bool SaveForGood(Action changes)
    {
        openChanges++;
        try
        {
            changes();
        }
        finally
        {
            openChanges--;
        }

        owesSave = openChanges > 0;
        return !owesSave && CanSave && Saved.Save(toDisk: true);
    }

    /// <summary>Forgets who the player is, and all that was chosen on this machine.</summary>
    public void Wipe()
    {
        Runtime.Platform.Preferences.DeleteAll();
        Runtime.Platform.Preferences.Flush();
    }

    public void CloseGame() => Runtime.Quit();

    private void OnAccountTransferred(LoadByTokenResponseData reply) => PlayerInfoLoaded();

    private void PlayerInfoLoaded()
    {
        SaveTogether(() =>
        {
            StoreFirstFacts();
            OnStateLoaded?.Invoke();
        });
        IsInitialized = true;
        OnPlayerAccountInit?.Invoke();
    }

    /// <summary>The first reading stores them, so the day on which the player came is known from the start.</summary>
    private void StoreFirstFacts()
    {
        GetQualityLevel();
        GetRegistrationDate();
    }
}
