namespace Pelorin.BubbleMinigame;

/// <summary>A win is the player's from the last move on, and each part of it is paid once, as soon as the player sees it arrive.</summary>
public sealed partial class EndScreenService : IStatNotifier
{
    private bool doublesCoins;
    private bool doublesStars;

    public event PlayerStatArgs? EventPlayerActionDone;

    /// <summary>A visit to an animal pays none.</summary>
    internal int Stars => Account.IsSpecialLevelDataInUse()
        ? 0
        : ServiceManager.GetService<LevelConfigService>().LevelStars * (doublesStars ? 2 : 1);

    /// <summary>What has not been paid yet.</summary>
    internal void Pay()
    {
        Account.TakeStarsOfWin();
        if (Account.TakeCoinsOfWin() is > 0 and var coins)
        {
            EventPlayerActionDone?.Invoke(
                new(StatAction.LevelFinishedWithRewardCoin, StatTarget.Level, ServiceManager.GetService<LevelService>().Id), gain: coins);
        }
    }

    /// <summary>
    /// From now on not even a power cut takes the win from the player. Until any of it is paid, it can be noted anew with the coins
    /// that have come since.
    /// </summary>
    private void NoteWin() => Account.SaveForGood(() =>
    {
        // The win counts twice also where that time ends during the celebration.
        var buffs = ServiceManager.GetService<BuffService>();
        doublesCoins |= buffs.IsBuffActive(BuffType.DoubleCoins);
        doublesStars |= buffs.IsBuffActive(BuffType.DoubleStars);
        var level = ServiceManager.GetService<LevelService>();
        var coins = ServiceManager.GetService<CoinService>().BonusCoinAmount * (doublesCoins ? 2 : 1);
        Account.SetStartedLevel(level.Id);
        Account.SetWonLevel(new(level.Id, level.SpecialLevelData.Type, Stars, coins));
    });

    /// <summary>
    /// Whoever has a part in the win saves it together with the others. The support may have changed the savegame since it was
    /// paid, or brought one from before the win.
    /// </summary>
    private void Settle() => Account.SaveTogether(() =>
    {
        if (Account.GetWonLevel() == WonLevel.None)
        {
            NoteWin();
        }

        Pay();
        OnSlideOutFinished?.Invoke();
    });
}
