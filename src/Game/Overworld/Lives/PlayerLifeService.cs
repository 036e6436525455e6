namespace Pelorin.UI;

/// <summary>
/// The lives that levels cost. One comes back after a while, also while the game is closed. Whoever changes their number
/// does it here, so that the countdown runs exactly while lives are missing.
/// </summary>
public sealed partial class PlayerLifeService : Component, IService
{
    /// <summary>Raised with the second that has just run out, and whenever the number of lives was written.</summary>
    public event Action<int>? PlayerLifeTickAction;

    public int CurrentLifeAmount
    {
        get => Account.GetPlayerLifes();
        set
        {
            var lives = Buffs.IsBuffActive(BuffType.InfiniteLifes) ? MaxLifes : value;
            Account.SetPlayerLifes(lives);
            PlayerLifeTickAction?.Invoke(0);
            if (lives >= MaxLifes)
            {
                StopCountdown();
            }
            else if (countdown == null)
            {
                StartCountdown(WaitTimeForNewLifeInSeconds);
            }
        }
    }

    public int MaxLifes => Account.GetMaxPlayerLifes();

    public int WaitTimeForNewLifeInSeconds => Account.GetWaitTimeForNewLifes();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static BuffService Buffs => ServiceManager.GetService<BuffService>();

    /// <summary>What a lost level costs. New players may be in the first one without a life; it takes no more from them.</summary>
    public void LoseOne() => CurrentLifeAmount = Math.Max(0, CurrentLifeAmount - 1);

    public bool HasMaxLifes() => CurrentLifeAmount == MaxLifes;

    public bool LifesFull() => CurrentLifeAmount >= MaxLifes;

    public void OnRegister() => Bootstrap.OnChangedPauseState += HandlePause;

    public void OnAllRegistered()
    {
        Account.OnPlayerAccountInit += OnAccountLoaded;
        Buffs.OnToggleBuffActive += CheckActiveInfiniteLifes;
    }

    public void OnUnRegister()
    {
        Bootstrap.OnChangedPauseState -= HandlePause;
        Account.OnPlayerAccountInit -= OnAccountLoaded;
        ServiceManager.FindService<BuffService>()?.OnToggleBuffActive -= CheckActiveInfiniteLifes;
    }

    public void OnAfterSceneChanged() => PlayerLifeTickAction?.Invoke(WaitTimeForNewLifeInSeconds);

    private void CheckActiveInfiniteLifes(BuffCountdown buff)
    {
        if (buff is { Type: BuffType.InfiniteLifes, SecondsLeft: >= 1 })
        {
            CurrentLifeAmount = MaxLifes;
        }
    }
}
