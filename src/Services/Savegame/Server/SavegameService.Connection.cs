using System.Collections;

namespace Vostrel.Services.Savegame;

/// <summary>Whether the server can be reached. Every reply and every failure says something about it.</summary>
public sealed partial class SavegameService
{
    private const float SecondsBetweenChecks = 30;

    private bool pingIsPending;
    private bool onlineCheckComplete;
    private Routine? serverChecks;
    private Routine? networkChecks;

    /// <summary>Also raised when the server is lost (true) and found again (false).</summary>
    public event Action<bool>? EventMaintenanceModeUpdated;

    public event Action<bool>? EventOnlineStatusUpdated;

    public event Action<bool>? EventBlockedStatusUpdated;

    /// <summary>The server wants the game to start anew.</summary>
    public event Action? EventForceRestart;

    /// <summary>The server answered last time.</summary>
    public bool ServerOnlineState { get; private set; }

    /// <summary>The machine has a network.</summary>
    public bool UserOnlineState { get; private set; }

    public bool MaintenanceMode { get; private set; }

    /// <summary>The player is locked out.</summary>
    public bool BlockedState { get; private set; }

    public bool OnlineState => ServerOnlineState && UserOnlineState && !MaintenanceMode;

    internal bool AcceptsRequests => OnlineState && !BlockedState;

    /// <param name="immediate">Doesn't wait for requests that are under way.</param>
    public void ConnectionCheck(bool immediate = false)
    {
        if (pingIsPending)
        {
            ServiceLogger.Log(
                this,
                "Service is already waiting to receive the response for another ping request",
                ServiceLogger.LogTypes.Warning);
            return;
        }

        pingIsPending = true;
        WebRequestHandler.Ask(new PingRequest(ApiKey), _ => pingIsPending = false, _ => pingIsPending = false, immediate);
    }

    public void UserConnectionCheck()
    {
        UserOnlineState = Runtime.Platform.Network.Reachability != Reachability.None;
        if (!UserOnlineState && networkChecks is not { IsRunning: true })
        {
            networkChecks = Run(CheckUntil(() => UserOnlineState, UserConnectionCheck));
        }
    }

    /// <param name="reply">What the server says.</param>
    /// <param name="serverTime">None where the reply is old.</param>
    internal void OnReply(BaseResponseData reply, DateTime? serverTime)
    {
        UpdateOnlineStatus(true);
        if (serverTime is { } time)
        {
            UpdateServerTime(time);
        }

        if (reply.Blocked != BlockedState)
        {
            BlockedState = reply.Blocked;
            EventBlockedStatusUpdated?.Invoke(BlockedState);
        }

        if (reply.Maintenance != MaintenanceMode)
        {
            MaintenanceMode = reply.Maintenance;
            CheckUntilServerIsBack();
            EventMaintenanceModeUpdated?.Invoke(MaintenanceMode);
        }

        if (reply.ForcedReload)
        {
            EventForceRestart?.Invoke();
        }
    }

    internal void UpdateOnlineStatus(bool online)
    {
        var hasChanged = online != ServerOnlineState;
        onlineCheckComplete = true;
        ServerOnlineState = online;
        CheckUntilServerIsBack();
        if (hasChanged)
        {
            EventMaintenanceModeUpdated?.Invoke(!online);
            EventOnlineStatusUpdated?.Invoke(online);
        }
    }

    /// <summary>During maintenance it answers, but nothing else is sent that could tell when that is over.</summary>
    private void CheckUntilServerIsBack()
    {
        bool IsBack() => ServerOnlineState && !MaintenanceMode;
        if (!IsBack() && serverChecks is not { IsRunning: true })
        {
            serverChecks = Run(CheckUntil(IsBack, () => ConnectionCheck()));
        }
    }

    private static IEnumerator CheckUntil(Func<bool> isBack, Action check)
    {
        yield return Wait.Seconds(SecondsBetweenChecks);
        while (!isBack())
        {
            check();
            yield return Wait.Seconds(SecondsBetweenChecks);
        }
    }
}
