/*
 * Runs a booster offer from opening to the outcome of the payment. OnBeforeOpen shows the price
 * and records the offer, and TryBuy subscribes to the payment events, starts the purchase and
 * closes the popup. The handlers outlive the closing: OnPaid notes the stock and pauses the
 * button's counter, then success hands both reward and old stock to the interface, while an error
 * or a cancellation lets the counter go again.
 */
namespace Pelorin.UI.Popups;

/// <summary>Sells more of a booster that has run out, once for each kind.</summary>
public sealed partial class BoosterOfferPopup : PopupBase<BoosterOfferPopupData>
{
    private int boosterAmountPrePurchase;

    private static PLPaymentService Payment => ServiceManager.GetService<PLPaymentService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private BoosterType Booster => Data.BoosterReward.ConvertRewardTypeToBoosterType();

    /// <summary>None once the player has left the level.</summary>
    private BoosterButton? Button => ServiceManager.FindService<BoosterService>()?.GetSpecificBoosterButton(Booster);

    /// <summary>
    /// The number is the enum's value, so renumbering BoosterType would change which package each
    /// kind asks for.
    /// </summary>
    public static string PackageOf(BoosterType booster) => $"com.vostrel.pelorin.booster_offer_{(int)booster}";

    public static bool Sells(string packageIdentifier) => Enum.GetValues<BoosterType>().Any(booster => PackageOf(booster) == packageIdentifier);

    protected override void OnBeforeOpen()
    {
        if (!Payment.IsWorking)
        {
            ForceCloseInstant();
            ServiceManager.GetService<PLPopupService>().EnqueuePopup<NoPaymentPopup>();
            return;
        }

        ShowOffer(Payment.GetStorePackageDefinition(Data.RewardIdentifier)?.LocalizedPriceString);
        // Recorded on opening, not on buying, so an offer closed without a purchase counts too and
        // the next empty press leads to the shop.
        Account.AddOfferedBoosterOffer(Booster);
    }

    private void TryBuy()
    {
        // Subscribed before Purchase is called, so that an event raised during that call is not
        // missed.
        Payment.EventPaymentPurchase += OnPaid;
        Payment.EventPaymentSuccessfully += OnPaymentSuccessful;
        Payment.EventPaymentError += OnPaymentFailed;
        Payment.EventPurchaseCanceled += GiveUp;
        if (!Payment.Purchase(Data.RewardIdentifier))
        {
            GiveUp();
        }

        // The handlers stay subscribed and still read Data after this.
        Close();
    }

    /// <summary>From now on the counter waits for the boosters that fly to it. Until now the player may have got others.</summary>
    private void OnPaid(PaymentStorePackageDefinition package)
    {
        if (package.Identifier != Data.RewardIdentifier)
        {
            return;
        }

        boosterAmountPrePurchase = Account.GetAvailableBoosters(Booster);
        Button?.AutomaticCounterUpdateDisabled = true;
    }

    private void OnPaymentSuccessful(PaymentStorePackageDefinition package)
    {
        if (package.Identifier != Data.RewardIdentifier)
        {
            return;
        }

        // Unlike GiveUp, this leaves the counter paused. FlyingBooster releases it at the end of
        // its flight.
        StopListening();
        ServiceManager.FindService<InterfaceService>()?.BoosterOfferBought(Data.BoosterReward, boosterAmountPrePurchase);
    }

    private void OnPaymentFailed(string error) => GiveUp();

    /// <summary>
    /// OnPaid may have paused the counter already, and without the release it would stop following
    /// the stock.
    /// </summary>
    private void GiveUp()
    {
        StopListening();
        Button?.AutomaticCounterUpdateDisabled = false;
    }

    private void StopListening()
    {
        Payment.EventPaymentPurchase -= OnPaid;
        Payment.EventPaymentSuccessfully -= OnPaymentSuccessful;
        Payment.EventPaymentError -= OnPaymentFailed;
        Payment.EventPurchaseCanceled -= GiveUp;
    }
}
