/*
 * Treats the buttons of all start powerup types as one row for StartPopup. Setup prepares them
 * before the popup opens, StartWobble draws the eye to them afterwards, and SavePowerups hands the
 * chosen types to the account before the level loads. The group keeps no choice of its own but
 * asks each button.
 */
using System.Collections;

namespace Pelorin.UI;

/// <summary>The powerups that a player can take along into a level.</summary>
public sealed class PowerupButtonGroup
{
    private const float SecondsBetweenWobbles = 0.9f;

    private readonly StartPopupPowerupButton[] powerupButtons;

    public PowerupButtonGroup(PopupSection row)
    {
        powerupButtons = [.. Enum.GetValues<StartPopupPowerupType>().Select(type => StartPopupPowerupButton.Build(row, type))];
        foreach (var button in powerupButtons)
        {
            // The event is read when a button fires, not here, so handlers that StartPopup adds
            // after construction are reached too.
            button.OnSelected += type => OnBoosterButtonSelected?.Invoke(type);
        }
    }

    public event Action<StartPopupPowerupType>? OnBoosterButtonSelected;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public void Setup()
    {
        // Has to precede the loop, because each button reads this flag in its Setup to decide
        // whether it selects itself.
        Account.ActiveStartPopupPowerupsAreFree = ServiceManager.GetService<BuffService>().IsBuffActive(BuffType.AutomaticStartPowerups);
        var unlocked = StartPowerupLessons.FindLearned();
        foreach (var button in powerupButtons)
        {
            button.Setup(unlocked.Contains(button.Type));
        }
    }

    /// <summary>One after the other, so that the eye wanders along.</summary>
    public void StartWobble() => powerupButtons[0].Run(Wobble());

    /// <summary>The next level begins with what is chosen now.</summary>
    public void SavePowerups() =>
        Account.ActiveStartPopupPowerups = [.. powerupButtons.Where(button => button.IsSelected).Select(button => button.Type)];

    public void SetBoosterButtonState(bool interactable)
    {
        foreach (var button in powerupButtons)
        {
            button.SetInteractable(interactable);
        }
    }

    private IEnumerator Wobble()
    {
        // Locked buttons are passed over without a pause, so three unlocked ones start at 0, 0.9
        // and 1.8 seconds.
        foreach (var button in powerupButtons.Where(button => button.IsUnlocked))
        {
            button.StartWobble();
            yield return Wait.Seconds(SecondsBetweenWobbles);
        }
    }
}
