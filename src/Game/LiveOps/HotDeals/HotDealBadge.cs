/*
 * Shows the basket in the side menu while a deal runs, following the start, tick and end events of
 * HotDealsService. The constructor also reads the current state, because a deal that already runs
 * won't announce its start again.
 */
namespace Assets.Scripts.UI;

/// <summary>The basket with the offer of these hours.</summary>
public sealed class HotDealBadge : SideMenuBadge
{
    public HotDealBadge()
        : base("teal", Art.Find("presents/basket"))
    {
        Deals.OnHotDealStarted += Show;
        Deals.OnHotDealTick += ShowTime;
        Deals.OnHotDealEnded += Hide;
        IsShown = Deals.IsUnlocked() && Deals.IsHotDealActive();
        if (IsShown)
        {
            // Fills in the time at once, without waiting for the next tick.
            ShowTime(TimeSpan.FromSeconds(Deals.GetRemainingTime(Deals.GetNextHotDealTemplate())));
        }
    }

    private static HotDealsService Deals => ServiceManager.GetService<HotDealsService>();

    protected override void Clicked() => Deals.OpenPopup();

    private void Show() => IsShown = true;

    private void Hide() => IsShown = false;
}
