namespace Manager;

public sealed class SeasonpassService : Component, IService
{
    public bool IsUnlocked => false;

    public bool HasActiveSeason => false;

    public string SeasonName => "";

    /// <summary>How often the player has lost since the last win.</summary>
    public int TimesLevelLost => 0;

    public Sprite? LoadSeasonCurrencySprite(string seasonName) => null;

    /// <summary>For the level that was won last.</summary>
    public int LastPointsAwarded => 0;

    public bool HasPurchasedTrack(SeasonpassTrack track) => track == SeasonpassTrack.Free;

    /// <summary>What the track offers goes on only as long as its season.</summary>
    public bool OwnsTrack(SeasonpassTrack track) => HasActiveSeason && HasPurchasedTrack(track);
}
