namespace Pelorin.Tutorial.Condition;

/// <summary>A powerup has done its work.</summary>
public sealed class PowerupUsedCondition : ICondition;
