using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.Tutorial.Condition;

/// <summary>A booster has been used.</summary>
public sealed class BoosterActivatedCondition : ICondition
{
    public BoosterType BoosterType { get; set; }
}
