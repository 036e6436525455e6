/*
 * Passes ConditionMet straight to TutorialService.OnClick; the base class unsubscribes before
 * reporting, so one click counts once.
 */
namespace Pelorin.Tutorial.Condition;

/// <summary>The player has tapped anywhere.</summary>
public sealed class TouchCondition : EventCondition
{
    protected override Action Listen()
    {
        var tutorial = ServiceManager.GetService<TutorialService>();
        tutorial.OnClick += ConditionMet;
        return () => tutorial.OnClick -= ConditionMet;
    }
}
