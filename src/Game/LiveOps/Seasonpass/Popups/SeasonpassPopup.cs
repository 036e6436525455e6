/*
 * Fills the season popup when it opens and scrolls its list from the top down to the player's
 * rank. UpdateDisplay refreshes the progress, hands over new rows and starts ScrollToRank, which
 * raises the blocker while the tween runs. A press on the blocker and the end of the tween both
 * lead to StopScrolling, which gives the list back to the player.
 */
using System.Collections;

namespace Pelorin.UI.Popups;

/// <summary>The ranks of the season with their presents, the first one at the bottom, and how far the player has climbed.</summary>
public sealed partial class SeasonpassPopup : PopupBase, IUniquePopup
{
    /// <summary>The rank that was reached last stands this far above the lower edge.</summary>
    private const float RoomBelowRank = 600;

    private const float ScrollSeconds = 1;

    private Tween scrollTween;

    private static SeasonpassService Season => ServiceManager.GetService<SeasonpassService>();

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    public void UpdateDisplay()
    {
        ShowProgress();
        list.SetData(GetRowData().Reverse());
        Run(ScrollToRank());
    }

    /// <summary>
    /// Yields rank 1 first; UpdateDisplay reverses this, because the list is filled from the top.
    /// </summary>
    public IEnumerable<SeasonpassPopupRowData> GetRowData()
    {
        var (ranks, reached, hasPremium) = (Season.MaxTier, Season.UnlockedLevels, Season.HasPurchasedTrack(SeasonpassTrack.Diamond));
        for (var tier = 1; tier <= ranks; tier++)
        {
            yield return new(tier, reached >= tier, hasPremium);
        }
    }

    protected override void Initialize()
    {
        scrollBlocker.Node.Active = false;
        scrollBlocker.EventPointerDown += _ => StopScrolling();
    }

    protected override void OnBeforeOpen()
    {
        dress.PutOn(Season.SeasonName);
        ShowTexts();
        UpdateDisplay();
        // Still comes before the scrolling, although UpdateDisplay has started that: ScrollToRank
        // lets a frame pass before it reads the position.
        list.ScrollRect.NormalizedPosition = new(0, 1);
    }

    private void OpenLevelupPopup()
    {
        if (!Season.HasMaxLevel)
        {
            Popups.OpenPopup<SeasonpassBuyRankPopup, SeasonpassBuyRankPopupData>(new(Season.UnlockedLevels + 1));
        }
    }

    private static void BuyPremiumTrack() => SeasonpassBuyTrackPopup.Open(SeasonpassTrack.Diamond);

    /// <summary>The player sees from the top how much there is to win.</summary>
    private IEnumerator ScrollToRank()
    {
        yield return null;
        var content = list.Content;
        // With 5 ranks reached, 5 * 300 - 600 = 900. With 1 it would be -300, so the list stays at
        // the bottom. The goal is also capped where the list's upper end meets the window's.
        var wanted = Math.Max(0, Season.UnlockedLevels * SeasonpassPopupRow.Height - RoomBelowRank);
        var goal = new Vector2(0, -Math.Min(wanted, Math.Max(0, content.Height - list.Viewport.Height)));
        if (Vector2.Distance(content.AnchoredPosition, goal) < 1)
        {
            yield break;
        }

        scrollBlocker.Node.Active = true;
        scrollTween.Kill();
        scrollTween = content.MoveAnchoredTo(goal, ScrollSeconds).AddComplete(StopScrolling);
    }

    private void StopScrolling()
    {
        scrollTween.Kill();
        scrollBlocker.Node.Active = false;
    }
}
