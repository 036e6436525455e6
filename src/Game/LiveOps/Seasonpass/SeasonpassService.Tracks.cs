namespace Manager;

/// <summary>Tracks are bought for one season. Each gives a present of its own at every rank, those already reached included, and more lives.</summary>
public sealed partial class SeasonpassService
{
    private const string Packages = "com.vostrel.pelorin.seasonpass";

    /// <summary>What the store sells for the track. Diamond brings Gold along for those who don't have that.</summary>
    public string GetPackage(SeasonpassTrack track) => track switch
    {
        SeasonpassTrack.Gold => Packages + "1",
        SeasonpassTrack.Diamond => Packages + (HasPurchasedTrack(SeasonpassTrack.Gold) ? "3" : "2"),
        _ => throw new ArgumentOutOfRangeException(nameof(track), track, "This track is not for sale."),
    };

    /// <summary>A purchase that arrives after the end of a season, or between two, counts for the next one.</summary>
    public void SetTrackPurchased(SeasonpassTrack track)
    {
        if (saved.ActivePass == null || MustLeave)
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
        if (!package.Identifier.StartsWith(Packages, StringComparison.Ordinal))
        {
            return;
        }

        SeasonpassTrack[] tracks = package.Identifier[Packages.Length..] switch
        {
            "1" => [SeasonpassTrack.Gold],
            "2" => [SeasonpassTrack.Gold, SeasonpassTrack.Diamond],
            "3" => [SeasonpassTrack.Diamond],
            _ => throw new ArgumentOutOfRangeException(nameof(package), package.Identifier, "There is no such track."),
        };
        Array.ForEach(tracks, SetTrackPurchased);
        if (CheckForSeasonEnd())
        {
            // What was bought is seen as soon as the next one has begun.
            Popups.Get<SeasonpassPopup>()?.ForceClose();
        }
        else
        {
            Popups.Get<SeasonpassPopup>()?.UpdateDisplay();
        }
    }
}
