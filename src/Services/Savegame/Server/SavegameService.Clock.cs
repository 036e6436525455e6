namespace Vostrel.Services.Savegame;

/// <summary>The server's clock, since the player's may be wrong or moved.</summary>
public sealed partial class SavegameService
{
    private const double MaxTimeDifference = 60;

    // Replies take a moment and tell whole seconds. Following them that closely would make time jump back and forth.
    private const double Tolerance = 5;

    private double timeDifference;

    public event Action<DateTime>? EventServerTimeUpdated;

    /// <summary>The player's clock was moved by that many seconds since the first start.</summary>
    public event Action<double>? EventTimeDifferenceDetected;

    private static string FirstDifferenceKey => $"{Runtime.Platform.Program.Identifier}_sgs_delta_time";

    /// <summary>By the player's clock.</summary>
    internal static DateTime MachineTime => Runtime.Platform.Device.Clock.GetUtcNow().UtcDateTime;

    public DateTime GetActualServerTime() => MachineTime.AddSeconds(-timeDifference);

    private void UpdateServerTime(DateTime serverTime)
    {
        EventServerTimeUpdated?.Invoke(serverTime);
        var difference = (MachineTime - serverTime).TotalSeconds;
        if (Math.Abs(difference - timeDifference) > Tolerance)
        {
            timeDifference = difference;
        }

        var preferences = Runtime.Platform.Preferences;
        if (!preferences.Has(FirstDifferenceKey))
        {
            preferences.SetFloat(FirstDifferenceKey, (float)difference);
            return;
        }

        var moved = preferences.GetFloat(FirstDifferenceKey) - difference;
        if (Math.Abs(moved) > MaxTimeDifference)
        {
            EventTimeDifferenceDetected?.Invoke(moved);
        }
    }
}
