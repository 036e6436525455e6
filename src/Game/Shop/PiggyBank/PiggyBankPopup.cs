/*
 * Shows how much the piggy bank holds and offers it for the price the store gives. Opening
 * subscribes to the payment service and the account, fills the texts once, and then lets the
 * events keep gauge and amount current. Buy only starts the purchase; the popup closes when the
 * payment service reports success. OnAfterClose removes both subscriptions, so that a closed popup
 * isn't called again.
 */
namespace Pelorin.UI.Popups;

/// <summary>Sells all that has gathered in the piggy bank, for one price.</summary>
public sealed partial class PiggyBankPopup : PopupBase, IUniquePopup
{
    public const string PackageIdentifier = "com.vostrel.pelorin.piggybank";

    private static PLPaymentService Payment => ServiceManager.GetService<PLPaymentService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    protected override void OnBeforeOpen()
    {
        // This check comes before the subscriptions, so a popup turned away here has none.
        if (!Payment.IsWorking)
        {
            ForceCloseInstant();
            ServiceManager.GetService<PLPopupService>().EnqueuePopup<NoPaymentPopup>();
            return;
        }

        Payment.EventPaymentSuccessfully += OnPaymentSuccessful;
        Account.OnPiggyBankIncreased += HandlePiggyBankIncrease;
        headerText.Text = LocaUtilities.GetTranslation("popup_piggybank_header");
        minimumText.Text = Account.PiggyBankMin.ToString();
        maximumText.Text = Account.PiggyBankMax.ToString();
        infoText.Text = LocaUtilities.GetTranslation(
            Account.PiggyBankIsFull() ? "popup_piggybank_info_text_full" : "popup_piggybank_info_text_not_full");
        var price = Payment.GetStorePackageDefinition(PackageIdentifier)?.LocalizedPriceString;
        buyButton.Text = price;
        // Without a price from the store the button stays blank and can't be pressed.
        buyButton.Button.Interactable = price != null;
        // The event tells of later increases, so the present amount is drawn by hand.
        HandlePiggyBankIncrease();
    }

    protected override void OnAfterClose()
    {
        Payment.EventPaymentSuccessfully -= OnPaymentSuccessful;
        Account.OnPiggyBankIncreased -= HandlePiggyBankIncrease;
    }

    private static void Buy() => Payment.Purchase(PackageIdentifier);

    private void OnPaymentSuccessful(PaymentStorePackageDefinition package) => ForceClose();

    private void HandlePiggyBankIncrease()
    {
        currentText.Text = Account.GetCurrentPiggyBankAmount().ToString();
        gauge.FillAmount = Account.PiggyBankFill;
    }
}
