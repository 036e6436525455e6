namespace Pelorin;

/// <summary>What the features do with the account, which knows none of them.</summary>
public sealed partial class Bootstrap
{
    private int highestReportedLevel;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private void ListenToAccount()
    {
        Account.OnStateLoaded += PrepareFeatures;
        Account.OnPlayerAccountInit += InitLogging;
        Account.OnLevelUp += ReportLevel;
        ServiceManager.GetService<SaveLoadService>().EventLoadByTokenSuccess += _ => SignCrashReports();
    }

    /// <summary>What later gains add to is there from the start, and an unfinished level is over.</summary>
    private void PrepareFeatures()
    {
        highestReportedLevel = Account.GetUserMaxLevel();
        ServiceManager.GetService<BuffService>().EndForeign();
        Account.GetPlayerLifes();
        Account.SetStandardAvailableBoosters();
        Account.GetStamps();
        Account.SetLastLevelFailed(false);
        if (!ServiceManager.HasService<EndScreenService>())
        {
            // Where the support has changed it in the middle of a level, that one goes on, and its end pays and records a win.
            Account.CatchUpOnWin();
            Account.PayForUnfinishedLevel();
        }
    }

    private void ReportLevel(int level)
    {
        if (level > 0 && level != highestReportedLevel)
        {
            ServiceManager.GetService<PLGameStatsService>().LoggingHandler.LogLevel(level, forced: false);
            highestReportedLevel = level;
        }

        var attribution = ServiceManager.GetService<AdjustService>();
        attribution.SendLevelUp(level);
        if (level == 5)
        {
            attribution.SendLevel5();
        }
        else if (level == 10)
        {
            attribution.SendLevel10();
        }
    }
}
