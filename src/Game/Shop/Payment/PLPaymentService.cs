namespace Pelorin.Payment;

/// <summary>
/// The one way to sell for real money: <see cref="Purchase"/> leads the player through the store, the goods are given here,
/// and <see cref="EventPaymentSuccessfully"/> tells of it.
/// </summary>
public sealed partial class PLPaymentService : PaymentService, IStatNotifier
{
    /// <summary>The wait popup lies above all others.</summary>
    private const int WaitLayer = 10;

    private List<PaymentItem>? paymentItems;
    private bool toldOfClosedStore;

    /// <summary>No start of the game waits for the store.</summary>
    public PLPaymentService() => WaitForFullInitialization = false;

    public event PlayerStatArgs? EventPlayerActionDone;

    /// <summary>Players can buy; without that, popups that sell give way to <see cref="NoPaymentPopup"/>.</summary>
    public bool IsWorking => IsInitialized && Runtime.Platform.Network.Reachability != Reachability.None;

    /// <summary>False once the server has told that it sells nothing.</summary>
    public bool HasOffers => (paymentItems ??= GetPaymentPackages()) is not { Count: 0 };

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public List<PaymentItem> GetPaymentItems() => (paymentItems ??= GetPaymentPackages()) ?? [];

    /// <summary>Asks the player to pay. The goods come by themselves.</summary>
    /// <returns>Whether the store was asked: it may be busy with another purchase.</returns>
    public bool Purchase(string packageIdentifier)
    {
        if (!Account.CanSave)
        {
            // Nobody pays for what the game would forget.
            Popups.OpenPopup<NoPaymentPopup>();
            return false;
        }

        var isAsked = Purchase(packageIdentifier, "");

        // A store that asks the player here waits for its answer itself.
        if (!Popups.IsOpenOrPending<StorePopup>())
        {
            Popups.OpenPopup<PaymentWaitPopup, PaymentWaitPopupData>(
                new() { MessageKey = isAsked ? "" : "popup_payment_wait_bottom_wait" },
                overrides: PopupOverrides.WithLayer(WaitLayer));
        }

        return isAsked;
    }

    /// <summary>Opens the shop where that currency is sold.</summary>
    /// <param name="currencyType">What the player wants to have.</param>
    /// <param name="scrollToBottom">Changes nothing: all that is on a shelf can be seen at once.</param>
    /// <param name="setToMaxLayer">Changes nothing: what opens last lies above all else.</param>
    /// <param name="closeOthers">Takes all other popups away.</param>
    /// <param name="swapUI">Changes nothing: whoever buys always sees what they own.</param>
    public void OnShowBankWindow(
        CurrencyType currencyType, bool scrollToBottom = false, bool setToMaxLayer = false, bool closeOthers = false, bool swapUI = true)
    {
        if (closeOthers)
        {
            Popups.CloseAllPopups();
        }

        // The signs at the currencies are within reach also while the store asks. It sells nothing else before it has an answer.
        Popups.Get<StorePopup>()?.ForceClose();
        Popups.OpenPopup<PremiumShopPopup, PremiumShopPopupData>(new()
        {
            StartingTabId = currencyType.ToPremiumShopPopupTabId(),
            Currency = currencyType,
            ScrollToBottom = scrollToBottom,
            SwapUI = true,
        });
    }

    protected override void PreRegisterModule()
    {
        base.PreRegisterModule();
        SetCustomStore(Node.Add(new OwnStore()));
        Module.MayConfirm = MayConfirm;
    }

    protected override void OnPaymentError(string message)
    {
        if (!HasOffers)
        {
            // The game is whole without them.
            return;
        }

        Log.Error($"OnPaymentError: {message}");

        // A store that doesn't open is asked again and again. Players hear of it once.
        var isKnown = !Module.IsInitialized && toldOfClosedStore;
        toldOfClosedStore |= !Module.IsInitialized;
        if (!isKnown && !Popups.IsOpenOrPending<ErrorPopup>())
        {
            Popups.OpenPopup<ErrorPopup, ErrorPopupData>(new() { DisplayText = message });
        }
    }
}
