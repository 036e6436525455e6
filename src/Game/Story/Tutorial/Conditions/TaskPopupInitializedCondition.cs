/*
 * Waits in two steps: PopupOpened supplies the TaskPopup, then its OnFullyInitialized meets the
 * condition.
 */
namespace Pelorin.Tutorial.Condition;

/// <summary>The task board has opened and shows its tasks.</summary>
public sealed class TaskPopupInitializedCondition : EventCondition
{
    private TaskPopup? tasks;

    protected override Action Listen()
    {
        var popups = ServiceManager.GetService<PLPopupService>();
        popups.PopupOpened += PopupOpened;
        return () =>
        {
            popups.PopupOpened -= PopupOpened;
            // No TaskPopup may have opened before the wait ends, hence the null check.
            tasks?.OnFullyInitialized -= ConditionMet;
            tasks = null;
        };
    }

    private void PopupOpened(PopupBase popup)
    {
        // Only the first TaskPopup is taken, so ConditionMet is never subscribed twice.
        if (popup is TaskPopup opened && tasks == null)
        {
            tasks = opened;
            tasks.OnFullyInitialized += ConditionMet;
        }
    }
}
