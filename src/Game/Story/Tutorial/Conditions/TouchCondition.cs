namespace Pelorin.Tutorial.Condition;

/// <summary>The player has tapped anywhere.</summary>
public sealed class TouchCondition : ICondition;
