namespace Manager;

public sealed class SeasonpassService : Component, IService
{
    public bool IsUnlocked => false;

    public bool HasActiveSeason => false;

    /// <summary>For the level that was won last.</summary>
    public int LastPointsAwarded => 0;

    public bool HasPurchasedTrack(SeasonpassTrack track) => track == SeasonpassTrack.Free;
}
