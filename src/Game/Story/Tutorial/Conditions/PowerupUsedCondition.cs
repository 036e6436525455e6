/*
 * Passes ConditionMet straight to OnPowerupFinished, so the first powerup to finish after Setup
 * counts, whatever its kind.
 */
namespace Pelorin.Tutorial.Condition;

/// <summary>A powerup has done its work.</summary>
public sealed class PowerupUsedCondition : EventCondition
{
    protected override Action Listen()
    {
        var powerups = ServiceManager.GetService<PowerupService>();
        powerups.OnPowerupFinished += ConditionMet;
        return () => powerups.OnPowerupFinished -= ConditionMet;
    }
}
