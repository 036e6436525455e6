namespace Manager;

/// <summary>Some weeks in which won levels bring points, and points presents.</summary>
public sealed class SeasonpassService : Component, IService
{
    /// <summary>The player owns another track until the season ends.</summary>
    public event Action<SeasonpassTrack>? PurchasedTrackEvent;

    /// <summary>There are presents to fetch, or fewer than before.</summary>
    public event Action? RewardsChanged;

    /// <summary>A season has begun or ended, or the player has come into the clinic.</summary>
    public event Action? SeasonpassChanged;

    public bool IsUnlocked => false;

    public bool HasActiveSeason => false;

    public string SeasonName => "";

    public TimeSpan RemainingTime => TimeSpan.Zero;

    /// <summary>How often the player has lost since the last win.</summary>
    public int TimesLevelLost => 0;

    /// <summary>For the level that was won last.</summary>
    public int LastPointsAwarded => 0;

    /// <summary>What the next win brings.</summary>
    public int AwardedPointsOnWin => 3;

    /// <summary>Something can be fetched.</summary>
    public bool HasPendingReward => false;

    /// <summary>What the season's points look like.</summary>
    public Sprite? CurrencySprite => LoadSeasonCurrencySprite(SeasonName);

    public Sprite? LoadSeasonCurrencySprite(string seasonName) => null;

    /// <summary>The season of these days, whether the player takes part or not.</summary>
    public SeasonpassTemplate? GetCurrentSeason() => null;

    public bool HasPurchasedTrack(SeasonpassTrack track) => track == SeasonpassTrack.Free;

    /// <summary>What the track offers goes on only as long as its season.</summary>
    public bool OwnsTrack(SeasonpassTrack track) => HasActiveSeason && HasPurchasedTrack(track);

    /// <summary>For a purchase, whose other effects are saved together with it.</summary>
    public void SetTrackPurchased(SeasonpassTrack track)
    {
        PurchasedTrackEvent?.Invoke(track);
        RewardsChanged?.Invoke();
        SeasonpassChanged?.Invoke();
    }
}
