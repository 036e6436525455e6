/*
 * Hands the player's keys to the statistics and to the crash report module. InitLogging runs when
 * the account is initialised, SetUpCrashReports when all services are, and SignCrashReports once
 * more after each load by token. All of them read the current UserData, which may be null.
 */
using Vostrel.Core.Stats;

namespace Pelorin;

/// <summary>Tells crash reports and statistics who plays.</summary>
public sealed partial class Bootstrap
{
    /// <summary>Whose the records are.</summary>
    public static void InitLogging()
    {
        if (ServiceManager.GetService<SavegameService>().UserData?.SupportKey is { } supportKey)
        {
            var statistics = ServiceManager.GetService<PLGameStatsService>().LoggingHandler;
            statistics.LogPlayer(referer: null, supportKey, DevMode ? BaseRoles.Tester : BaseRoles.User);
        }
    }

    private static void SetUpCrashReports()
    {
        var module = ServiceManager.GetService<PLExceptionService>().GetModule();
        module.SessionId = (uint)DateTime.UtcNow.Ticks.GetHashCode();
        SignCrashReports();
        // HandleException asks for the next message after each one, so it must be connected before
        // the first is handled, or the queue would stop there.
        module.Callback += HandleException;

        // The first one of the start has waited for this, and all others for the first.
        module.HandleNextException();
    }

    private static void SignCrashReports()
    {
        var user = ServiceManager.GetService<SavegameService>().UserData;
        var reports = ServiceManager.GetService<PLExceptionService>();
        var module = reports.GetModule();
        module.PaymentId = user?.PaymentId ?? "";
        module.SupporKey = user?.SupportKey ?? "";
        // The text is put together now, so the keys must be set before it, and another user needs
        // a new signing.
        module.UseGraylog(reports.GetSettings() with
        {
            PlayerStringer = $"PaymentId={module.PaymentId}\nSupportKey={module.SupporKey}\nSessionId={module.SessionId}",
        });
    }

    private static void HandleException(ExceptionMessage message) =>
        ServiceManager.GetService<PLExceptionService>().GetModule().HandleNextException();
}
