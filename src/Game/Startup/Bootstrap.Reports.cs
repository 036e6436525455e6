namespace Pelorin;

/// <summary>Tells crash reports and statistics who plays.</summary>
public sealed partial class Bootstrap
{
    private const int DeveloperRole = 2;

    /// <summary>The player has agreed to it.</summary>
    public static void InitLogging()
    {
        if (ServiceManager.GetService<SavegameService>().UserData?.SupportKey is { } supportKey)
        {
            var statistics = ServiceManager.GetService<PLGameStatsService>().LoggingHandler;
            statistics.LogPlayer(referer: null, supportKey, DevMode ? DeveloperRole : 0);
        }
    }

    private static void SetUpCrashReports()
    {
        var user = ServiceManager.GetService<SavegameService>().UserData;
        var module = ServiceManager.GetService<PLExceptionService>().GetModule();
        var device = Runtime.Platform.Device;
        module.PaymentId = user?.PaymentId ?? "";
        module.SupporKey = user?.SupportKey ?? "";
        module.SessionId = (uint)DateTime.UtcNow.Ticks.GetHashCode();
        module.UseGraylog(new()
        {
            Secret = GameSettings.Current.CrashLogSecret,
            GameVersion = Runtime.Platform.Program.Version,
            EngineVersion = ProgramInfo.EngineVersion,
            GameId = "pelorin",
            DeviceId = user?.SgId ?? "",
            DeviceType = device.Kind.ToString(),
            DeviceModel = device.Model,
            OperatingSystem = device.OperatingSystem,
            PlayerStringer = $"PaymentId={module.PaymentId}\nSupportKey={module.SupporKey}\nSessionId={module.SessionId}",
        });
    }
}
