namespace Pelorin.Tutorial.Condition;

/// <summary>Two powerups have met.</summary>
public sealed class PowerupCombinedCondition : ICondition;
