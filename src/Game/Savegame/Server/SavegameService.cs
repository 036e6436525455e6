using System.Collections;

namespace Vostrel.Services.Savegame;

public sealed class SavegameService : Component, IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.SavegameService;

    /// <summary>Who the player is to the server; none before an account exists.</summary>
    public UserDataHandler? UserData => null;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }

    public DateTime GetActualServerTime() => DateTime.UtcNow;
}
