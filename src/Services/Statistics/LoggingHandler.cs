namespace Vostrel.Services.GameStats;

public sealed class LoggingHandler
{
    public void LogPlayer(string? referer, string supportKey, int role)
    {
    }

    /// <param name="value">How much of it.</param>
    /// <param name="currencyValue">What it cost or brought.</param>
    /// <param name="currencyId">Of what, 0 for nothing.</param>
    /// <param name="action">3 letters at least; neither this nor the next two may hold blanks or dots.</param>
    /// <param name="target">What it was done to.</param>
    /// <param name="item">Which one.</param>
    /// <param name="forced">Changes nothing.</param>
    public void Log(int value, int currencyValue, int currencyId, string action, string target, string item, bool forced)
    {
    }

    /// <param name="currencies">Amounts by the number of their currency.</param>
    public void LogCurrency(Dictionary<int, int> currencies, bool forced)
    {
    }

    public void LogLevel(int value, bool forced)
    {
    }

    public void LogTutorial(
        int tutorialnumber, string tutorialname, int tutorialstep, int userlevel, int usersoftcurrency, int userhardcurrency, bool forced)
    {
    }

    /// <param name="packageIdentifier">The product's id in the store.</param>
    /// <param name="packageType">"starter" or "default".</param>
    /// <param name="paymentStore">Which store it is.</param>
    /// <param name="paidCurrencyIsoCode">Such as EUR.</param>
    /// <param name="coinsValue">Premium currency, with the bonus.</param>
    /// <param name="forced">Sent at once.</param>
    public void LogPayment(
        string packageIdentifier, string packageType, string paymentStore, string paidCurrencyIsoCode, int coinsValue, bool forced)
    {
    }
}
