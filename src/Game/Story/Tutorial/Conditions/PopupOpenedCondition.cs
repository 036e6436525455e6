namespace Pelorin.Tutorial.Condition;

/// <summary>A popup has opened.</summary>
public sealed class PopupOpenedCondition : ICondition;
