namespace Pelorin.Tutorial.Condition;

/// <summary>A cutscene has begun.</summary>
public sealed class CutsceneStartedCondition : ICondition;
