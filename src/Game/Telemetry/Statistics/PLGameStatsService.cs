using Vostrel.Core.Stats;

namespace Vostrel.Services.GameStats;

/// <summary>Players stand in the statistics by the number that the support knows them by.</summary>
public sealed class PLGameStatsService : GameStatsService
{
    protected override bool IsDev => Bootstrap.DevMode;

    protected override string? GetPlayerId() => GetSupportKey();

    protected override int GetUserLevel() =>
        ServiceManager.GetService<PlayerAccountService>().GetAvailableLevels() is [var next, ..] ? next : PlayerAccountService.NoLevel;

    protected override int GetUserRole() => Bootstrap.DevMode ? BaseRoles.Tester : BaseRoles.User;
}
