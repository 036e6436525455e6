using System.Collections;

namespace Pelorin.UI.Popups;

/// <summary>
/// The shop. Its shelves stand side by side, and what is on them comes from the sheet of categories. Whoever is short of
/// something is led here, and buying closes it again.
/// </summary>
public sealed partial class PremiumShopPopup : PopupBase<PremiumShopPopupData>, IUniquePopup<PremiumShopPopupData>
{
    public override bool ShowsCurrencies => Data.SwapUI;

    private static PLPaymentService Payment => ServiceManager.GetService<PLPaymentService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    /// <summary>Nothing jumps in: there is too much of it.</summary>
    public override void OpenButtons()
    {
    }

    public void OnAttemptedReopen() => OnAttemptedReopen(Data);

    /// <summary>Who is short of another currency now is led to its shelf.</summary>
    public void OnAttemptedReopen(PremiumShopPopupData popupData)
    {
        SetData(popupData);
        SelectTab((int)popupData.StartingTabId);
    }

    protected override void OnBeforeOpen()
    {
        if (!Payment.IsWorking)
        {
            ForceCloseInstant();
            ServiceManager.GetService<PLPopupService>().OpenPopup<NoPaymentPopup>();
            return;
        }

        Payment.EventPaymentError += OnError;
        Payment.EventPaymentPurchase += OnPurchase;
        headerText.Text = LocaUtilities.GetTranslation("popup_premium_shop_diamonds_header");
        var isPaymentUser = Account.GetIsPaymentUser();
        stampCard.Node.Active = isPaymentUser;
        firstPaymentBanner.Active = !isPaymentUser;
        firstPaymentText.Text = LocaUtilities.GetTranslation("popup_premium_shop_firstpayment_header");
        stampCard.Show(Account.GetStamps());
        SetupTabs(ShopShelves.Read());
        SelectTab((int)Data.StartingTabId);
        Run(SetupOtherItems());
    }

    protected override void OnAfterOpen()
    {
        if (Account.GetIsPaymentUser() && stampCard.IsFull)
        {
            stampCard.HandIn();
        }
    }

    protected override void OnBeforeClose() => stampCard.FinishHandingIn();

    protected override void OnAfterClose()
    {
        Payment.EventPaymentError -= OnError;
        Payment.EventPaymentPurchase -= OnPurchase;
    }

    /// <summary>The goods of the other shelves come one by one while the shop opens, so that no frame takes long.</summary>
    private IEnumerator SetupOtherItems()
    {
        yield return null;
        foreach (var tab in tabs)
        {
            // The player may choose the shelf meanwhile, which fills it at once.
            while (!tab.AreItemsSetup)
            {
                tab.PlaceNextItem(this);
                yield return null;
            }
        }

        HideUnseenItems();
    }

    private void OnPurchase(PaymentStorePackageDefinition package) => ForceClose();

    private void OnError(string text) => ForceClose();
}
