namespace Pelorin.BubbleMinigame;

/// <summary>Counts the coins of a won level: every piece that is taken apart after the win pays one.</summary>
public sealed class CoinService : Component, IService
{
    /// <summary>A coin has come out of a piece at that place in the world.</summary>
    public event Action<Vector2>? CoinEarned;

    public int BonusCoinAmount { get; private set; }

    public void OnAllRegistered()
    {
        BonusCoinAmount = ServiceManager.GetService<LevelConfigService>().LevelCoins;
        ServiceManager.GetService<GameService>().EventShown += Show;
    }

    /// <summary>For a player whose level got stuck after the win.</summary>
    public void IncreaseCoinsBecauseOfCompensation() =>
        BonusCoinAmount += ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate().EndscreenFreezeFixCompensation;

    /// <summary>For a player who closes the game before the board has taken itself apart.</summary>
    internal void EarnRest() => BonusCoinAmount += ServiceManager.GetService<GameService>().TakeApartUnseen();

    private void Show(BoardEvent happened)
    {
        if (happened.Kind == BoardEventKind.CoinEarned)
        {
            BonusCoinAmount++;
            CoinEarned?.Invoke(happened.To.ToWorld());
        }
    }
}
