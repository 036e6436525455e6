namespace Pelorin.Tutorial.Condition;

/// <summary>Any group has been popped.</summary>
public sealed class ConnectionDestroyedCondition : ICondition;
