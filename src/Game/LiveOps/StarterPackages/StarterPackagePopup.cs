namespace Pelorin.UI.Popups;

/// <summary>
/// A cheap package for a new player. After a lost level it has taken the place of the question that leads out of it: who
/// declines loses a life, who buys is asked again.
/// </summary>
public sealed partial class StarterPackagePopup : PopupBase<StarterPackagePopupData>
{
    public override bool ShowsCurrencies => true;

    private static PLPaymentService Payment => ServiceManager.GetService<PLPaymentService>();

    private static bool IsInLevel => Runtime.Scenes.Active.Name == SceneNames.Minigame;

    private string PackageId => Data.Template.PackageId;

    /// <summary>However the player closes it, it is declined.</summary>
    public override void OnClickClose()
    {
        var wasOpen = IsOpen;
        base.OnClickClose();
        if (wasOpen && !IsOpen)
        {
            Decline();
        }
    }

    protected override void OnBeforeOpen()
    {
        titleText.Text = LocaUtilities.GetTranslation("popup_starter_package_title");
        if (!Payment.IsWorking || !TryShowOffer())
        {
            GiveWay();
            return;
        }

        Payment.EventPaymentPurchase += OnPurchase;
        Payment.EventPaymentSuccessfully += OnPaymentSuccessfully;
    }

    /// <summary>Nobody hears of a purchase in a popup that is gone.</summary>
    protected override void Destroyed() => StopListening();

    private bool TryShowOffer()
    {
        if (Payment.GetStorePackageDefinition(PackageId) is not { } product
            || ServiceManager.GetService<RewardService>().GetRewardsWithCost(PackageId) is not { } package)
        {
            Log.Error($"Couldn't get product for StarterPackage. {PackageId} couldn't be found.");
            return false;
        }

        thing.Sprite = Art.Find("presents/" + Data.Template.StarterPackageId);
        button.Text = product.LocalizedPriceString;
        discountText.Node.Parent!.Active = Payment.GetPaymentItems().Exists(item => item.PackageId == PackageId);
        discountText.Text = $"-{Data.Template.DiscountInPercent}%";
        SetupRewards(package.Rewards);
        return true;
    }

    /// <summary>There is nothing to buy, but a lost level still has to end.</summary>
    private void GiveWay()
    {
        if (IsInLevel)
        {
            Decline();
        }

        ForceCloseInstant();
        ServiceManager.GetService<PLPopupService>().EnqueuePopup<NoPaymentPopup>();
    }

    private void OnClickPurchaseButton() => Payment.Purchase(PackageId);

    private void OnPurchase(PaymentStorePackageDefinition package) => Close();

    private void OnPaymentSuccessfully(PaymentStorePackageDefinition package)
    {
        StopListening();
        Close();
        if (IsInLevel)
        {
            ServiceManager.GetService<PLPopupService>().OpenPopup<BuyTurnsPopup, BuyTurnsPopupData>(new()
            {
                Source = BuyTurnsSource.StarterPackagePopup,
                RefillAmount = ServiceManager.GetService<BubbleService>().GetRefillAmount(),
            });
        }
    }

    private void Decline()
    {
        StopListening();
        if (IsInLevel && LostLevel.Accept())
        {
            WhenClosed = LostLevel.GoHome;
        }
    }

    private void StopListening()
    {
        Payment.EventPaymentPurchase -= OnPurchase;
        Payment.EventPaymentSuccessfully -= OnPaymentSuccessfully;
    }
}
