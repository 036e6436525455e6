using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.Tutorial.Condition;

/// <summary>A booster has been chosen.</summary>
public sealed class BoosterSelectedCondition : ICondition
{
    public BoosterType BoosterType { get; set; }
}
