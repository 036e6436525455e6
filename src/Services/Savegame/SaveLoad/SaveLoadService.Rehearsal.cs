namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>Lets the game be played without a trace, as developers do who try something out.</summary>
public sealed partial class SaveLoadService
{
    private Action? comeBack;
    private SavegameData? copied;

    public bool IsRehearsing => comeBack != null;

    /// <summary>From now on everything happens to a copy of the savegame. It can't be saved, however the game ends.</summary>
    public void BeginRehearsal()
    {
        if (IsRehearsing)
        {
            return;
        }

        var (player, wasBehind, gifts) = (Store, fileIsBehind, NotificationsMarkDeliverOnNextSave.ToArray());
        comeBack = () =>
        {
            Savegame.SavegameData = player;
            fileIsBehind = wasBehind;
            NotificationsMarkDeliverOnNextSave.Clear();
            NotificationsMarkDeliverOnNextSave.AddRange(gifts);
        };
        copied = player;
        Savegame.SavegameData = new RehearsedSavegame(player);
    }

    /// <summary>Forgets what has happened to the copy so far.</summary>
    public void BeginRehearsalAnew()
    {
        BeginRehearsal();
        Savegame.SavegameData = new RehearsedSavegame(copied!);
        EventBlobsLoaded?.Invoke();
    }

    /// <summary>Brings back the player's own savegame as it was.</summary>
    public void EndRehearsal()
    {
        if (comeBack is { } end)
        {
            comeBack = null;
            end();
            EventBlobsLoaded?.Invoke();
        }
    }
}
