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
}
