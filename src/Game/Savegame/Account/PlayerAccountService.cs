using System.Collections;

namespace Pelorin;

public sealed class PlayerAccountService : Component, IInitializeableService
{
    private bool firstVideoPlayed;
    private bool secondVideoPlayed;
    private EnvironmentType lastEnvironment = EnvironmentType.Outdoor;

    public event Action? OnPlayerAccountInit;

    /// <summary>The player has not finished a level yet.</summary>
    public bool FirstStart => !secondVideoPlayed;

    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.NormalInitialization;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        OnPlayerAccountInit?.Invoke();
        yield break;
    }

    public bool GetFirstVideoPlayed() => firstVideoPlayed;

    public void SetFirstVideoPlayed(bool played) => firstVideoPlayed = played;

    public bool GetSecondVideoPlayed() => secondVideoPlayed;

    public void SetSecondVideoPlayed(bool played) => secondVideoPlayed = played;

    public EnvironmentType GetLastEnvironment() => lastEnvironment;

    public void SetLastEnvironment(EnvironmentType environment) => lastEnvironment = environment;
}
