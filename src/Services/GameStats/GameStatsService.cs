/*
 * Connects the statistics with the game's services and player data. Initialize starts them at once
 * if a player id is there, or else leaves a wait behind and finishes anyway.
 * OnEverythingInitialized then hands over the player's details and loads the offline records, if
 * the statistics are running by that time. Changes of role and level arrive through subscriptions
 * and go to LoggingHandler, which drops them as long as the statistics don't run. Subclasses can
 * override where id, level, role, support key and referer come from.
 */
using System.Collections;
using Vostrel.Core.Stats;

namespace Vostrel.Services.GameStats;

/// <summary>The game's way to its statistics, which begin as soon as the player is known.</summary>
public abstract class GameStatsService : Component, IInitializeableService
{
    private readonly StatisticsSettings settings = Runtime.Platform.Settings.Read<StatisticsSettings>("Statistics");
    private readonly Core.Stats.GameStats stats;
    private IDisposable? levelUps;

    protected GameStatsService() => stats = new(settings);

    public LoggingHandler LoggingHandler => stats.LoggingHandler;

    public bool IsInitialized { get; private set; }

    public string InitializeMessage => "gamestats";

    public int Priority => -2048;

    protected virtual bool IsDev => false;

    /// <summary>
    /// Polled by the wait in Initialize, so an override should be cheap and free of side effects.
    /// </summary>
    protected virtual bool CanInitializeGameStats => !string.IsNullOrEmpty(GetPlayerId());

    public void OnAllRegistered()
    {
        if (PlayerDataUtility.TrySubscribeNotification<UserRole>(UpdateUserRole))
        {
            ServiceLogger.Log(this, "Registered automatic update of UserRole");
        }
    }

    public void OnUnRegister() => levelUps?.Dispose();

    public void OnBeforeSceneChanged()
    {
        if (!settings.AutoSendLevelUp)
        {
            return;
        }

        // The former subscription goes first; otherwise each scene change would add one, and a
        // single level-up would be logged several times.
        levelUps?.Dispose();
        if (!PlayerDataUtility.TrySubscribeNotification<PlayerLevel>(level => SendLevelUp(level.Value), out levelUps))
        {
            ServiceLogger.LogFormatedError(this, "Failed to find {0}", "INotifyPlayerDataProvider");
        }
    }

    /// <summary>Nobody waits for the player's number: it may take a server.</summary>
    public IEnumerator Initialize()
    {
        if (CanInitializeGameStats)
        {
            InitStats();
        }
        else
        {
            this.CallAfter(Wait.Until(() => CanInitializeGameStats), InitStats);
        }

        // Says only that the service has done its part; InitStats may still be waiting for the
        // player id.
        IsInitialized = true;
        yield break;
    }

    public void OnEverythingInitialized()
    {
        if (stats.LoggingHandler.IsRunning)
        {
            // A missing support key becomes empty text, and with that LoggingHandler.KnowsPlayer
            // stays false and no batch is sent.
            LoggingHandler.LogPlayer(GetReferer(), GetSupportKey() ?? "", GetUserRole());
            stats.LoadOfflineData();
        }
    }

    public void UpdateUserRole(UserRole role) => LoggingHandler.EditPlayerRole(role.Id, forced: false);

    public void SendLevelUp(int level)
    {
        ServiceLogger.Log(this, $"Log LevelUp {level}");
        LoggingHandler.LogLevel(level, forced: false);
    }

    /// <summary>The player's account is gone, and with it what the statistics know.</summary>
    public void Forget() => stats.Forget();

    protected virtual int GetUserLevel() => PlayerDataUtility.TryGetData<PlayerLevel>(out var level) ? level.Value : 0;

    protected virtual int GetUserRole() => PlayerDataUtility.TryGetData<UserRole>(out var role) ? role.Id : BaseRoles.User;

    protected virtual string? GetPlayerId() => PlayerDataUtility.TryGetData<UserId>(out var user) ? user.Id : null;

    protected virtual string? GetSupportKey() => PlayerDataUtility.TryGetData<SupportId>(out var support) ? support.Id : null;

    protected virtual string GetReferer() => "";

    private void InitStats()
    {
        ServiceLogger.Log(this, "Initializing GameStats");
        // Both ways here have first seen CanInitializeGameStats hold, which by default means an id
        // that is neither null nor empty.
        stats.Init(GetPlayerId()!, GetUserLevel(), IsDev);
        stats.OneTimeLogs();
        ServiceManager.GetService<SaveLoadService>().EventLoadByTokenSuccess += _ => MeetOtherPlayer();
    }

    private void MeetOtherPlayer()
    {
        if (LoggingHandler.IsRunning)
        {
            // Records queued earlier keep the former player's id, since their JSON is already
            // written; only those signed from now on carry the new one.
            LoggingHandler.Init(GetPlayerId() ?? "", GetUserLevel(), stats);
            // Init replaces just id, level and owner, so support key, role and referer have to be
            // renewed as well.
            LoggingHandler.LogPlayer(GetReferer(), GetSupportKey() ?? "", GetUserRole());
        }
    }
}
