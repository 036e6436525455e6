namespace Vostrel.Services.PlayerStats;

/// <summary>Counts what players do, for as long as they play this game, and passes it on to the statistics.</summary>
public sealed class PLPlayerStatService : IGameSerializer
{
    private Dictionary<StatIdentifier, long> gameStats = [];

    /// <summary>Raised with the gain and the new total.</summary>
    public event Action<StatIdentifier, long, long>? EventStatChanged;

    /// <summary>The total of everything that was ever counted.</summary>
    public IReadOnlyDictionary<StatIdentifier, long> GameStats => gameStats;

    public bool Serialized { get; set; } = true;

    public bool DeSerialized { get; set; }

    public void OnAllRegistered() => ListenToAll();

    /// <summary>Each scene brings services of its own.</summary>
    public void OnAfterSceneChanged() => ListenToAll();

    public string Serialize()
    {
        Serialized = true;
        return SavedTotals.Write(gameStats);
    }

    public void Deserialize(string text) => gameStats = SavedTotals.Read(text);

    /// <inheritdoc cref="PlayerStatArgs"/>
    public void OnGameStatNotification(
        StatIdentifier identifier, long gain, bool statrelevant, int currencyId, int currencyValue, string? customItemName)
    {
        if (identifier.Action == StatAction.Anything || identifier.Target == StatTarget.Anything || identifier.Id < 0)
        {
            throw new ImproperStatException();
        }

        var total = gameStats[identifier] = gameStats.GetValueOrDefault(identifier) + gain;
        Serialized = false;
        if (statrelevant)
        {
            ServiceManager.GetService<PLGameStatsService>().LoggingHandler.Log(
                int.CreateSaturating(gain),
                currencyValue,
                currencyId,
                identifier.Action.ToString(),
                identifier.Target.ToString(),
                customItemName ?? $"{identifier.Id}",
                forced: false);
        }

        EventStatChanged?.Invoke(identifier, gain, total);
    }

    private void ListenToAll()
    {
        foreach (var notifier in ServiceManager.GetServices<IStatNotifier>())
        {
            notifier.EventPlayerActionDone -= Count;
            notifier.EventPlayerActionDone += Count;
        }
    }

    /// <summary>Whoever tells of something is in the middle of it, and must not fail because of the statistics.</summary>
    private void Count(StatIdentifier identifier, long gain, bool statrelevant, int currencyId, int currencyValue, string? customItemName)
    {
        try
        {
            OnGameStatNotification(identifier, gain, statrelevant, currencyId, currencyValue, customItemName);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"counting {identifier}");
        }
    }
}
