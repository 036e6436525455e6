/*
 * Shows one deal with its goods, price, discount and remaining time, and passes the purchase on to
 * HotDealsService. While it is open it listens to the service: each tick renews the timer, and the
 * end of the deal closes the popup, whether time ran out or the deal was bought.
 */
namespace Pelorin.UI.Popups;

/// <summary>A basket full of things at a price that holds for some hours only.</summary>
public sealed partial class HotDealsPopup : PopupBase<HotDealsPopupData>
{
    public override bool ShowsCurrencies => true;

    private static HotDealsService Service => ServiceManager.GetService<HotDealsService>();

    protected override void OnBeforeOpen()
    {
        headerText.Text = LocaUtilities.GetTranslation("popup_hot_deal_header");
        timerHeaderText.Text = LocaUtilities.GetTranslation("popup_hot_deal_demand");
        discountText.Text = $"-{Data.Template.Discount}%";
        buyButton.Show(Data.RewardsWithCost.Cost.CurrencyType, Data.RewardsWithCost.Cost.Amount);
        FillBasket(Data.RewardsWithCost.Rewards);
        ChangeTimer(TimeSpan.FromSeconds(Service.GetRemainingTime(Data.Template)));
        Service.OnHotDealTick += ChangeTimer;
        Service.OnHotDealEnded += ForceClose;
        // The deal may have run out while the popup waited in the queue, and its end was then
        // announced before the popup listened.
        if (Service.GetRemainingTime(Data.Template) <= 0)
        {
            ForceClose();
        }
    }

    /// <summary>Also when the clinic and its services go first.</summary>
    protected override void OnAfterClose()
    {
        if (ServiceManager.HasService<HotDealsService>())
        {
            Service.OnHotDealTick -= ChangeTimer;
            Service.OnHotDealEnded -= ForceClose;
        }
    }

    /// <summary>
    /// Seconds are cut off, not rounded: 3 hours, 5 minutes and 40 seconds read 03:05.
    /// </summary>
    private void ChangeTimer(TimeSpan remaining) => timerText.Text = $"{remaining.Hours:00}:{remaining.Minutes:00}";

    /// <summary>
    /// Nothing is closed here: a purchase that succeeds runs EndHotDeal, whose OnHotDealEnded
    /// closes the popup.
    /// </summary>
    private void Buy() => Service.Buy(Data);
}
