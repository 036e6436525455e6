/*
 * Names the currencies by which CurrencyService picks an amount in the account.
 */
namespace Pelorin.UI.MainUI;

public enum CurrencyType
{
    Stars = 0,
    Coins = 1,
    Diamonds = 2,
}
