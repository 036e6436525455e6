namespace Pelorin.UI.Popups;

/// <summary>A present of one rank: still ahead, there to be fetched, or fetched.</summary>
public sealed partial class SeasonpassEntry : Component
{
    private Reward? reward;
    private SeasonpassTrack track;
    private int tier;
    private bool isTrackPurchased;
    private bool isTierReached;

    private static SeasonpassService Season => ServiceManager.GetService<SeasonpassService>();

    private bool IsCollected => Season.HasCollectedReward(track, tier);

    private bool CanBeCollected => isTrackPurchased && isTierReached && !IsCollected;

    /// <summary>A rank without a present shows none.</summary>
    public void Setup(Reward? present, SeasonpassTrack ofTrack, int ofTier)
    {
        (reward, track, tier) = (present, ofTrack, ofTier);
        Node.Active = present != null;
        if (present != null)
        {
            amountText.Text = present.GetAmountString();
            icon.Sprite = present.GetIcon();
        }
    }

    public void UpdateDisplay(bool isTrackPurchased, bool isTierReached)
    {
        (this.isTrackPurchased, this.isTierReached) = (isTrackPurchased, isTierReached);
        if (reward != null)
        {
            Show(IsCollected);
        }
    }

    /// <summary>Hops, if it waits to be fetched.</summary>
    /// <param name="offset">Seconds that are skipped; below 0 those that it waits.</param>
    public void StartTweeners(float offset)
    {
        if (CanBeCollected)
        {
            tweener.StartTween(offset);
        }
    }

    private void OnClick()
    {
        if (reward == null || IsCollected)
        {
            return;
        }

        if (CanBeCollected)
        {
            Season.PayoutReward(track, tier, () =>
            {
                tweener.StopTween();
                Show(isCollected: true);
            });
        }
        else if (!isTrackPurchased)
        {
            SeasonpassBuyTrackPopup.Open(track);
        }
    }
}
