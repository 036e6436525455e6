/*
 * Waits on BoosterSelected until it reports the chosen booster; the base class keeps the returned
 * action and runs it to unsubscribe.
 */
namespace Pelorin.Tutorial.Condition;

/// <summary>A booster has been chosen.</summary>
public sealed class BoosterSelectedCondition : EventCondition
{
    public BoosterType BoosterType { get; set; }

    protected override Action Listen()
    {
        var boosters = ServiceManager.GetService<BoosterService>();
        boosters.BoosterSelected += CheckSelectedBooster;
        return () => boosters.BoosterSelected -= CheckSelectedBooster;
    }

    private void CheckSelectedBooster(BoosterType selected)
    {
        // Choosing a different booster doesn't end the wait; the handler stays subscribed.
        if (selected == BoosterType)
        {
            ConditionMet();
        }
    }
}
