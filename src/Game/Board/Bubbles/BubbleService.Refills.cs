namespace Pelorin.BubbleMinigame;

/// <summary>Bought turns.</summary>
public sealed partial class BubbleService
{
    private const int SoftCurrency = 1;
    private const int HardCurrency = 2;

    /// <summary>The player has bought turns: clears the board, which then fills anew.</summary>
    /// <param name="currency">What was paid with: 1 for coins, 2 for diamonds.</param>
    public void ClearAllBubblesAfterRefillBought(int currency)
    {
        OnBoughtRefilledActive?.Invoke(true);
        Game.StepShown += EndBoughtRefill;
        Game.BuyRefill();
        if (currency is SoftCurrency or HardCurrency)
        {
            var action = currency == HardCurrency ? StatAction.RefillHardCurrency : StatAction.RefillSoftCurrency;
            EventPlayerActionDone?.Invoke(new(action, StatTarget.Level, ServiceManager.GetService<LevelService>().Id), gain: 1);
        }

        void EndBoughtRefill(BoardStage stage)
        {
            if (stage == BoardStage.ClearBoard)
            {
                Game.StepShown -= EndBoughtRefill;
                OnBoughtRefilledActive?.Invoke(false);
            }
        }
    }
}
