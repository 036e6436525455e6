namespace Manager;

/// <summary>Tracks are bought for one season. Each gives a present of its own at every rank, those already reached included, and more lives.</summary>
public sealed partial class SeasonpassService
{
    public void SetTrackPurchased(SeasonpassTrack track)
    {
        var lives = ServiceManager.GetService<PlayerLifeService>();
        var usualMaximum = lives.MaxLifes;
        Change(() =>
        {
            saved.PurchasedTracks.Add(track);
            lives.CurrentLifeAmount = Math.Min(lives.MaxLifes, lives.CurrentLifeAmount + lives.MaxLifes - usualMaximum);
        });
        PurchasedTrackEvent?.Invoke(track);
        RewardsChanged?.Invoke();
    }
}
