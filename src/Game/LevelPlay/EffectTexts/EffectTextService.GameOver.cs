namespace Pelorin.BubbleMinigame;

public sealed partial class EffectTextService
{
    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    /// <summary>A booster might still help. Where the level has none, more turns do.</summary>
    private static void OfferToGoOn()
    {
        var level = ServiceManager.GetService<LevelService>();
        if (level.IsAllowed(BoosterType.Hammer) || level.IsAllowed(BoosterType.ColorBang) || level.IsAllowed(BoosterType.CrystalBall))
        {
            ServiceManager.GetService<LastChanceService>().Show(OfferTurns);
        }
        else
        {
            OfferTurns();
        }
    }

    /// <summary>Not to a player who leaves: the offer waits for an open question, and a change of scene takes it back.</summary>
    private static void OfferTurns()
    {
        if (LoadingScreenService.CoversGame)
        {
            return;
        }

        Popups.CloseAllPopups();
        Popups.EnqueuePopup<BuyTurnsPopup, BuyTurnsPopupData>(new()
        {
            Source = BuyTurnsSource.GameLost,
            RefillAmount = ServiceManager.GetService<BubbleService>().GetRefillAmount(),
        });
    }
}
