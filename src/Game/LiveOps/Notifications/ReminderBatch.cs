namespace Pelorin.Manager;

/// <summary>What there is to remind a player of who leaves now.</summary>
internal sealed class ReminderBatch(DateTime now)
{
    private const string Picture = "push_rivoda";

    private readonly List<VOPushNotification> collected = [];

    /// <param name="key">Of its texts, up to "title" and "text"; what stands behind them follows after a bar.</param>
    /// <param name="delaySeconds">From now on.</param>
    public void Add(VOPushNotification.PushNotificationType type, string key, double delaySeconds, string rewardIdentifier = "")
    {
        var (start, end) = key.Split('|') is [var before, var after] ? (before, after) : (key, "");
        collected.Add(new()
        {
            Id = collected.Count + 1,
            Title = LocaUtilities.GetTranslation($"{start}_title{end}"),
            Text = LocaUtilities.GetTranslation($"{start}_text{end}"),
            Type = type,
            FireTime = now.AddSeconds(delaySeconds),
            Icon = Picture,
            RewardIdentifier = rewardIdentifier,
            BadgeNumber = 1,
        });
        Log.Info($"Adding {type}, scheduled in {delaySeconds} seconds");
    }

    /// <summary>The next one first.</summary>
    public IReadOnlyList<VOPushNotification> InOrder()
    {
        var ordered = collected.OrderBy(reminder => reminder.FireTime).ToList();
        for (var place = 0; place < ordered.Count; place++)
        {
            ordered[place].Identifier = $"{ordered[place].Type}_{place}";
        }

        return ordered;
    }
}
