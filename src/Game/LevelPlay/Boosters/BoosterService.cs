using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

public sealed class BoosterService : Component, IService
{
    public event Action<BoosterType, int>? BoosterAmountChangedAction;

    /// <summary>The account has a new stock of that booster.</summary>
    public void BoosterAmountChanged(BoosterType type, int newAmount) => BoosterAmountChangedAction?.Invoke(type, newAmount);
}
