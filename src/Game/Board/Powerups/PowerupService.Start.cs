/*
 * Puts the chosen start powerups on the board and gives up the choice once each has found a place.
 * CreateStartPowerups runs when spawning finishes or the tutorial popup closes, and starts a
 * routine that waits until taps are free and no tutorial runs. What finds no place is kept for a
 * later call, with placedStartPowerups as the memory between them.
 */
using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>The powerups that the player has chosen before the level.</summary>
public sealed partial class PowerupService : IStatNotifier
{
    private int placedStartPowerups;
    private bool waitsForRest;

    public event PlayerStatArgs? EventPlayerActionDone;

    private static InterfaceService Interface => ServiceManager.GetService<InterfaceService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    /// <summary>Places them once the board has come to rest, and uses them up.</summary>
    public void CreateStartPowerups()
    {
        // While one routine is waiting, further calls do not start a second.
        if (Account.ActiveStartPopupPowerups.Count > 0 && !waitsForRest && Interface.IsTutorialPopupFinished())
        {
            Run(PlaceAtRest());
        }
    }

    private IEnumerator PlaceAtRest()
    {
        waitsForRest = true;
        yield return Wait.While(() => Game.TapsAreHeld || ServiceManager.GetService<TutorialService>().TutorialRunning);
        waitsForRest = false;

        // With three chosen and two placed earlier, only the third is tried now.
        var chosen = Account.ActiveStartPopupPowerups.Skip(placedStartPowerups).ToArray();
        var placed = Game.PlaceStartPowerups([.. chosen.Select(KindOf)]);
        placedStartPowerups += placed;
        // The answer is a count, so the first ones of the list are taken as placed, and only they
        // reach the statistics.
        foreach (var type in chosen[..placed])
        {
            EventPlayerActionDone?.Invoke(new(StatOf(type), StatTarget.Level, ServiceManager.GetService<LevelService>().Id), gain: 1);
        }

        // The counter goes back to 0 along with the choice; otherwise the first entries of the
        // next choice would be skipped.
        if (placedStartPowerups >= Account.ActiveStartPopupPowerups.Count)
        {
            Account.SetStartPopupPowerups();
            placedStartPowerups = 0;
        }
    }

    private static StatAction StatOf(StartPopupPowerupType chosen) => chosen switch
    {
        StartPopupPowerupType.Dynamite => StatAction.UseStartPowerupDynamite,
        StartPopupPowerupType.CrossColorChangerAndColorBomb => StatAction.UseStartPowerupCrossColorChangerAndColorBomb,
        _ => StatAction.UseStartPowerupColorBang,
    };

    private static BubbleType KindOf(StartPopupPowerupType chosen) => chosen switch
    {
        StartPopupPowerupType.Dynamite => BubbleType.Dynamite,
        StartPopupPowerupType.CrossColorChangerAndColorBomb => BubbleType.CrossColorChanger,
        _ => BubbleType.ColorBomb,
    };
}
