namespace Pelorin.Tutorial.Condition;

/// <summary>The start popup, which must be open, leads into the level.</summary>
public sealed class LevelStartedCondition : EventCondition
{
    protected override Action Listen()
    {
        var popup = ServiceManager.GetService<PLPopupService>().Get<StartPopup>()
            ?? throw new InvalidOperationException("No level can be started: the start popup isn't open.");
        popup.OnLevelLoad += ConditionMet;
        return () => popup.OnLevelLoad -= ConditionMet;
    }
}
