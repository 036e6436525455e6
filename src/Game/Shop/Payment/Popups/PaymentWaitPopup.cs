namespace Pelorin.UI.Popups;

/// <summary>Stands as long as the store is busy with a purchase.</summary>
public sealed partial class PaymentWaitPopup : PopupBase<PaymentWaitPopupData>, IUniquePopup<PaymentWaitPopupData>
{
    private static PLPaymentService Payment => ServiceManager.GetService<PLPaymentService>();

    /// <param name="key">Of the text below; left out, it says that the store is being asked.</param>
    public void UpdateText(string? key = null)
    {
        topText.Text = LocaUtilities.GetTranslation("popup_payment_wait_top");
        bottomText.Text = LocaUtilities.GetTranslation(string.IsNullOrEmpty(key) ? "popup_payment_wait_bottom" : key);
    }

    public void OnAttemptedReopen(PaymentWaitPopupData popupData) => UpdateText(popupData.MessageKey);

    protected override void OnBeforeOpen()
    {
        Payment.EventPaymentSuccessfully += OnSuccess;
        Payment.EventPaymentError += OnError;
        Payment.EventPurchaseCanceled += ForceCloseInstant;
        UpdateText(Data.MessageKey);
    }

    protected override void OnAfterClose()
    {
        Payment.EventPaymentSuccessfully -= OnSuccess;
        Payment.EventPaymentError -= OnError;
        Payment.EventPurchaseCanceled -= ForceCloseInstant;
    }

    private void OnSuccess(PaymentStorePackageDefinition package) => ForceCloseInstant();

    private void OnError(string message) => ForceCloseInstant();
}
