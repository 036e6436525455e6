/*
 * Meets the condition at the first PopupOpened after Setup, whatever its kind; popups already open
 * don't count.
 */
namespace Pelorin.Tutorial.Condition;

/// <summary>A popup has opened.</summary>
public sealed class PopupOpenedCondition : EventCondition
{
    protected override Action Listen()
    {
        var popups = ServiceManager.GetService<PLPopupService>();
        popups.PopupOpened += PopupOpened;
        return () => popups.PopupOpened -= PopupOpened;
    }

    private void PopupOpened(PopupBase popup) => ConditionMet();
}
