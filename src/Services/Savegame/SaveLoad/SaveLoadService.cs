/*
 * Gives the rest of the class its local file, its way to the player's data and its ear for
 * notifications. OnRegister makes the file, OnAllRegistered starts to listen once the other
 * services can be found, and Initialize starts a load and waits until isLoading is false.
 */
using System.Collections;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>The one way to everything that is saved: on this machine, and on the server.</summary>
public sealed partial class SaveLoadService : IInitializeableService
{
    /// <summary>In the player's data folder.</summary>
    public const string FileName = "offlineData.wtf";

    private LocalSavegameFile file = null!;

    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.SaveLoadService;

    private static SavegameService Savegame => ServiceManager.GetService<SavegameService>();

    /// <summary>
    /// Looked up at each use, since a rehearsal puts another object in its place.
    /// </summary>
    private static SavegameData Store => Savegame.SavegameData;

    private static SavegameNotificationService Notifications => ServiceManager.GetService<SavegameNotificationService>();

    public void OnRegister()
    {
        var platform = Runtime.Current.Platform;
        file = new LocalSavegameFile(platform.Data, platform.Device.Clock);
    }

    public void OnAllRegistered()
    {
        Notifications.EventNotificationRequestSuccess += LookForChanges;
        Notifications.EventReceivedNotification += OnNotification;
    }

    public void OnUnRegister()
    {
        // Takes off the same handlers, or the notification service would go on calling this one.
        Notifications.EventNotificationRequestSuccess -= LookForChanges;
        Notifications.EventReceivedNotification -= OnNotification;
    }

    public IEnumerator Initialize()
    {
        Load(showSaveDialog: false);
        yield return Wait.Until(() => !isLoading);
    }
}
