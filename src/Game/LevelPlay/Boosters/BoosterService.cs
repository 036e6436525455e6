using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

public sealed class BoosterService : Component, IService
{
    public event Action<BoosterType, int>? BoosterAmountChangedAction;

    public BoosterType selectedBoosterType => BoosterType.None;

    public bool AnyBoosterSelected => false;

    /// <summary>One is at work on the board.</summary>
    public bool AnyBoosterActive => false;

    public void ActivateBooster(BoosterType boosterType, Bubble bubble)
    {
    }

    /// <summary>The account has a new stock of that booster.</summary>
    public void BoosterAmountChanged(BoosterType type, int newAmount) => BoosterAmountChangedAction?.Invoke(type, newAmount);
}
