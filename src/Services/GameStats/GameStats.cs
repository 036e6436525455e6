namespace Vostrel.Core.Stats;

/// <summary>The statistics of one run: who plays, since when, and the way to the server.</summary>
internal sealed class GameStats(StatisticsSettings settings)
{
    private GameStatsHandler? handler;
    private bool offlineDataWasLoaded;

    public LoggingHandler LoggingHandler { get; } = new();

    public DateTimeOffset SessionStartTime { get; private set; }

    public DateTimeOffset? SessionEndTime { get; private set; }

    internal static DateTimeOffset Now => Platform.Device.Clock.GetUtcNow();

    private static Platform Platform => Runtime.Current.Platform;

    private static string TrackedKey => $"{Platform.Program.Identifier}_stats_tracked";

    /// <summary>Without an address nothing begins.</summary>
    public void Init(string playerId, int userLevel, bool dev)
    {
        var url = dev ? settings.DevUrl : settings.LiveUrl;
        if (url.Length == 0)
        {
            return;
        }

        if (settings.LiveApiKey.Length == 0)
        {
            Log.Warning("[GameStats] Invalid api key");
            return;
        }

        SetStartTime();
        var node = new Node("GameStatsHandler").Spawn();
        node.KeepAcrossScenes();
        handler = node.Add<GameStatsHandler>();
        handler.Init(url, settings.LiveApiKey, this);
        LoggingHandler.Init(playerId, userLevel, this);
    }

    public void AddRequest(IRequest request)
    {
        SessionEndTime = Now;
        handler?.SendRequest(request);
    }

    /// <summary>Sends what was put aside in an earlier run.</summary>
    public void LoadOfflineData()
    {
        if (handler is not null && !offlineDataWasLoaded)
        {
            offlineDataWasLoaded = true;
            handler.Run(new OfflineDataHandler(Platform.Data).LoadRequests(handler.SendRequest));
        }
    }

    public void SetStartTime() => SessionStartTime = Now;

    /// <summary>What hardly ever changes is told once.</summary>
    public void OneTimeLogs()
    {
        if (handler is null || Platform.Preferences.Has(TrackedKey))
        {
            return;
        }

        LoggingHandler.LogLanguage();
        LoggingHandler.LogDevice();
        LoggingHandler.LogRegion();
        Platform.Preferences.SetInt(TrackedKey, 1);
    }

    /// <summary>The player is gone: what was not sent is dropped, and nothing more is noted in this run.</summary>
    public void Forget()
    {
        LoggingHandler.Close();
        handler?.Queue.Delete();
        handler?.Node.Destroy();
        handler = null;
        Platform.Preferences.Delete(TrackedKey);
    }
}
