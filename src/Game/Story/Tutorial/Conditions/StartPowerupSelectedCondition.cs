/*
 * Listens to the open StartPopup until its button for the chosen powerup is selected.
 */
namespace Pelorin.Tutorial.Condition;

/// <summary>A powerup has been taken along, in the start popup, which must be open.</summary>
public sealed class StartPowerupSelectedCondition : EventCondition
{
    public StartPopupPowerupType Type { get; set; }

    protected override Action Listen()
    {
        // Throwing here leaves Setup before a stop action is stored, so ConditionMet would do
        // nothing.
        var popup = ServiceManager.GetService<PLPopupService>().Get<StartPopup>()
            ?? throw new InvalidOperationException("No powerup can be chosen: the start popup isn't open.");
        popup.OnBoosterButtonSelected += CheckSelectedStartPowerup;
        // Holds the popup itself, so ending needs no second lookup.
        return () => popup.OnBoosterButtonSelected -= CheckSelectedStartPowerup;
    }

    private void CheckSelectedStartPowerup(StartPopupPowerupType selected)
    {
        if (selected == Type)
        {
            ConditionMet();
        }
    }
}
