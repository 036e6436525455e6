/*
 * Shows one product with its price and asks whether to buy it. The answer leaves through two
 * callbacks in the data: Buy, called only by the buy button, and Closed, called after the popup
 * has closed. BuildLayout makes the controls and OnBeforeOpen fills in their texts.
 */
namespace Pelorin.UI.Popups;

/// <summary>The question of the game's own store.</summary>
public sealed class StorePopup : PopupBase<StorePopupData>
{
    private Label titleText = null!;
    private Label nameText = null!;
    private Label priceText = null!;
    private Label hintText = null!;
    private PLButton cancelButton = null!;
    private PLButton buyButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        titleText = frame.AddRibbon(ButtonColor.Teal);
        frame.AddCloseButton(OnClickClose);
        var offer = frame.AddInset();
        nameText = offer.AddText(54);
        priceText = offer.AddText(92, FontWeight.ExtraBold);
        hintText = frame.AddText(38);
        var buttons = frame.AddRow();
        cancelButton = buttons.AddButton(ButtonColor.Coral, OnClickClose);
        buyButton = buttons.AddButton(ButtonColor.Green, OnClickBuy);
    }

    protected override void OnBeforeOpen()
    {
        titleText.Text = LocaUtilities.GetTranslation("store_title");
        nameText.Text = Data.Product.Title;
        priceText.Text = Data.Product.PriceText;
        hintText.Text = LocaUtilities.GetTranslation("store_hint");
        cancelButton.Text = LocaUtilities.GetTranslation("store_cancel");
        buyButton.Text = LocaUtilities.GetTranslation("store_buy");
    }

    /// <summary>
    /// The cross, the cancel button and a purchase all end here, so the owner gets its answer in
    /// each case.
    /// </summary>
    protected override void OnAfterClose() => Data.Closed();

    private void OnClickBuy()
    {
        // Has to come before Close: OwnStore reads in Closed what Buy has left, and would
        // otherwise report a cancelled purchase.
        Data.Buy();
        Close();
    }
}
