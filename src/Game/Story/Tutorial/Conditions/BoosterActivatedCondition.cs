/*
 * Waits on BoosterFinished until it reports the chosen booster; the base class keeps the returned
 * action and runs it to unsubscribe.
 */
namespace Pelorin.Tutorial.Condition;

/// <summary>A booster has been used.</summary>
public sealed class BoosterActivatedCondition : EventCondition
{
    public BoosterType BoosterType { get; set; }

    protected override Action Listen()
    {
        var boosters = ServiceManager.GetService<BoosterService>();
        boosters.BoosterFinished += CheckUsedBooster;
        return () => boosters.BoosterFinished -= CheckUsedBooster;
    }

    private void CheckUsedBooster(BoosterType used)
    {
        // Another booster leaves the subscription in place, so the wait goes on.
        if (used == BoosterType)
        {
            ConditionMet();
        }
    }
}
