namespace Manager;

/// <summary>Tracks are bought for one season. Each gives a present of its own at every rank, those already reached included, and more lives.</summary>
public sealed partial class SeasonpassService
{
    private const string GoldPackage = "com.vostrel.pelorin.seasonpass1";
    private const string BothPackage = "com.vostrel.pelorin.seasonpass2";
    private const string DiamondPackage = "com.vostrel.pelorin.seasonpass3";

    /// <summary>By the names of the packages that the store sells.</summary>
    public static IReadOnlyDictionary<string, SeasonpassTrack[]> TracksForSale { get; } = new Dictionary<string, SeasonpassTrack[]>
    {
        [GoldPackage] = [SeasonpassTrack.Gold],
        [BothPackage] = [SeasonpassTrack.Gold, SeasonpassTrack.Diamond],
        [DiamondPackage] = [SeasonpassTrack.Diamond],
    };

    /// <summary>What the store sells for the track. Diamond brings Gold along for those who don't have that.</summary>
    public string GetPackage(SeasonpassTrack track) => track switch
    {
        SeasonpassTrack.Gold => GoldPackage,
        SeasonpassTrack.Diamond => HasPurchasedTrack(SeasonpassTrack.Gold) ? DiamondPackage : BothPackage,
        _ => throw new ArgumentOutOfRangeException(nameof(track), track, "This track is not for sale."),
    };

    /// <summary>What is paid for after the end of a season, between two, or once more in the same one, counts for the next one.</summary>
    public void SetTrackPurchased(SeasonpassTrack track)
    {
        if (saved.ActivePass == null || MustLeave || HasPurchasedTrack(track))
        {
            Account.SetTracksAhead([.. Account.GetTracksAhead(), track]);
            return;
        }

        var lives = ServiceManager.GetService<PlayerLifeService>();
        var usualMaximum = lives.MaxLifes;
        Change(() =>
        {
            saved.PurchasedTracks.Add(track);
            lives.CurrentLifeAmount = Math.Min(lives.MaxLifes, lives.CurrentLifeAmount + lives.MaxLifes - usualMaximum);
        });
        Report("BuyTrack", $"{track}");
        PurchasedTrackEvent?.Invoke(track);
        RewardsChanged?.Invoke();
    }

    /// <summary>Saved together with the purchase.</summary>
    private void OnPaymentSuccess(PaymentStorePackageDefinition package)
    {
        if (!TracksForSale.TryGetValue(package.Identifier, out var tracks))
        {
            return;
        }

        Array.ForEach(tracks, SetTrackPurchased);

        // What is for the next season is seen as soon as that has begun.
        if (!CheckForSeasonEnd())
        {
            Popups.Get<SeasonpassPopup>()?.UpdateDisplay();
        }
    }
}
