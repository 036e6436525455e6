namespace Vostrel.Services.GameStats;

public sealed class LoggingHandler
{
    public void LogPlayer(string? referer, string supportKey, int role)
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
