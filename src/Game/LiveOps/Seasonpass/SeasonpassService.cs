namespace Manager;

public sealed class SeasonpassService : Component, IService
{
    public bool HasActiveSeason => false;

    public bool HasPurchasedTrack(SeasonpassTrack track) => track == SeasonpassTrack.Free;
}
