namespace Pelorin.Tutorial.Condition;

/// <summary>A powerup has been taken along.</summary>
public sealed class StartPowerupSelectedCondition : ICondition
{
    public StartPopupPowerupType Type { get; set; }
}
