namespace Pelorin.Tutorial.Condition;

/// <summary>The task board has opened and shows its tasks.</summary>
public sealed class TaskPopupInitializedCondition : ICondition;
