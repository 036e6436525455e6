/*
 * Passes ConditionMet straight to OnPowerupCombined; the base class unsubscribes before reporting,
 * so one combination is enough.
 */
namespace Pelorin.Tutorial.Condition;

/// <summary>Two powerups have met.</summary>
public sealed class PowerupCombinedCondition : EventCondition
{
    protected override Action Listen()
    {
        var board = ServiceManager.GetService<BubbleService>();
        board.OnPowerupCombined += ConditionMet;
        return () => board.OnPowerupCombined -= ConditionMet;
    }
}
