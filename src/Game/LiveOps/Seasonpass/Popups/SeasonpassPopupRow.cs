/*
 * Shows one rank of the list and makes its unfetched presents hop in a wave. Display takes over
 * the data whenever the list assigns a rank, and Update then starts both entries once per beat.
 * The beats are multiples of five seconds on the real clock, so rows stay in step whenever they
 * were displayed.
 */
namespace Pelorin.UI.Popups;

/// <summary>One rank with its two presents. Those that wait to be fetched hop, rank after rank.</summary>
public sealed partial class SeasonpassPopupRow : Component, IListElement<SeasonpassPopupRowData>, IUpdating
{
    private const double PeriodSeconds = 5;
    private const float DelayPerTier = 0.1f;
    private const float PremiumDelay = 0.3f * DelayPerTier;

    private SeasonpassPopupRowData data;
    private double nextBeat;

    private static SeasonpassService Season => ServiceManager.GetService<SeasonpassService>();

    public int Rank => data.Tier;

    public SeasonpassEntry FreeEntry { get; private init; } = null!;

    public SeasonpassEntry PremiumEntry { get; private init; } = null!;

    public void Display(SeasonpassPopupRowData row)
    {
        data = row;
        // Lets the next Update join the current beat instead of waiting for a new one.
        nextBeat = 0;
        ShowRank();
        FreeEntry.Setup(Season.GetReward(SeasonpassTrack.Free, row.Tier), SeasonpassTrack.Free, row.Tier);
        FreeEntry.UpdateDisplay(isTrackPurchased: true, row.IsTierReached);
        PremiumEntry.Setup(Season.GetReward(SeasonpassTrack.Diamond, row.Tier), SeasonpassTrack.Diamond, row.Tier);
        PremiumEntry.UpdateDisplay(row.HasPurchasedPremium, row.IsTierReached);
    }

    public void Update()
    {
        var now = Clock.RealNow;
        if (now <= nextBeat)
        {
            return;
        }

        var beat = Math.Floor(now / PeriodSeconds) * PeriodSeconds;
        var delay = DelayPerTier * data.Tier;
        // At 12.3 seconds rank 4 has beat 10 and delay 0.4, so its hop starts 1.9 seconds in.
        // Right after a beat the offset is negative and the entry waits.
        FreeEntry.StartTweeners((float)(now - beat) - delay);
        PremiumEntry.StartTweeners((float)(now - beat) - delay - PremiumDelay);
        nextBeat = beat + PeriodSeconds;
    }

    private void OnClick()
    {
        if (!data.IsTierReached)
        {
            ServiceManager.GetService<PLPopupService>().OpenPopup<SeasonpassBuyRankPopup, SeasonpassBuyRankPopupData>(new(data.Tier));
        }
    }
}
