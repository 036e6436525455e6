/*
 * Puts the powerups chosen before the level onto the board and keeps count of those that found a
 * place. CreateStartPowerups starts a coroutine that waits for rest; whatever didn't fit stays
 * chosen until a later call tries again.
 */
using System.Collections;
using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

/// <summary>The powerups that the player has chosen before the level.</summary>
public sealed partial class PowerupService
{
    private int placedStartPowerups;
    private bool waitsForRest;

    private static InterfaceService Interface => ServiceManager.GetService<InterfaceService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    /// <summary>Places them once the board has come to rest, and uses them up.</summary>
    public void CreateStartPowerups()
    {
        if (Account.ActiveStartPopupPowerups.Count > 0 && !waitsForRest && Interface.IsTutorialPopupFinished())
        {
            Run(PlaceAtRest());
        }
    }

    private IEnumerator PlaceAtRest()
    {
        // Keeps further calls from starting a second wait while this one lasts.
        waitsForRest = true;
        yield return Wait.While(() => Game.TapsAreHeld || ServiceManager.GetService<TutorialService>().TutorialRunning);
        waitsForRest = false;

        // If two of three fit, the count stands at 2 and the next call skips those two; once it
        // reaches 3, the choice is used up and the count starts over.
        var chosen = Account.ActiveStartPopupPowerups.Skip(placedStartPowerups).Select(KindOf).ToArray();
        placedStartPowerups += Game.PlaceStartPowerups(chosen);
        if (placedStartPowerups >= Account.ActiveStartPopupPowerups.Count)
        {
            Account.SetStartPopupPowerups();
            placedStartPowerups = 0;
        }
    }

    private static BubbleType KindOf(StartPopupPowerupType chosen) => chosen switch
    {
        StartPopupPowerupType.Dynamite => BubbleType.Dynamite,
        StartPopupPowerupType.CrossColorChangerAndColorBomb => BubbleType.CrossColorChanger,
        _ => BubbleType.ColorBomb,
    };
}
