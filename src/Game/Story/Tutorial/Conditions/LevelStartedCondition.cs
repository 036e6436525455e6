namespace Pelorin.Tutorial.Condition;

/// <summary>The start popup has opened a level.</summary>
public sealed class LevelStartedCondition : ICondition;
