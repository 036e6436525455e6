/*
 * Gives currency by hotkey through the same Increase methods that CurrencyService uses to take a
 * price.
 */
namespace Pelorin;

/// <summary>Riches for developers.</summary>
public sealed partial class PlayerAccountService
{
    [Cheat(Key.C, CSHotkey.Ctrl | CSHotkey.Shift)]
    public void CheatGiveCoins() => IncreasePlayerCoins(1000);

    [Cheat(Key.D, CSHotkey.Ctrl | CSHotkey.Shift)]
    public void CheatGiveDiamonds() => IncreasePlayerDiamonds(100);

    [Cheat(Key.S, CSHotkey.Ctrl | CSHotkey.Shift)]
    public void CheatGiveStars() => IncreasePlayerStars(5);

    [Cheat]
    public void CheatGivePiggyBankDiamonds() => this.AddToPiggyBank(20);

    /// <summary>
    /// Shows the popup only while there is real trouble, as HasReason is checked here too;
    /// otherwise it just logs a warning.
    /// </summary>
    [Cheat(ClosePopup = true)]
    public void CheatShowConnectionErrorPopup() => ShowConnectionErrorPopup(nameof(CheatShowConnectionErrorPopup));
}
