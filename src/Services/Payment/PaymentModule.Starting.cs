/*
 * Opens the store and watches over its answer. Initialize waits for the store module to be ready,
 * then calls OpenStore, and the store answers through OnInitialized or OnInitializeFailed. One
 * watchdog field serves both for the patience during opening and for the pause before a retry, so
 * it is stopped before it is set anew.
 */
namespace Vostrel.Modules.Payment;

/// <summary>A store may take its time, or never answer: it is given up after a while and asked anew later.</summary>
public sealed partial class PaymentModule
{
    private const float PatienceSeconds = 30;
    private const float SecondsToRetry = 60;

    private Routine? watchdog;

    public event PaymentCallback? OnPaymentInitialized;

    public event PaymentCallback? OnPaymentInitialisationFailed;

    /// <summary>The store is open, for the rest of the run.</summary>
    public bool IsInitialized { get; private set; }

    public bool IsGamingServiceReady => PurchasingModule is { IsReady: true };

    public void Initialize()
    {
        if (!IsGamingServiceReady)
        {
            this.CallAfter(Wait.Until(() => IsGamingServiceReady), Initialize);
            return;
        }

        Log.Info("Initializing..");
        watchdog?.Stop();
        // Calling again once the store is open only repeats the event, so latecomers hear of it
        // too.
        if (IsInitialized)
        {
            OnPaymentInitialized?.Invoke();
        }
        else if (paymentItems.Count == 0)
        {
            Log.Warning("No payment config!");
            OnError?.Invoke("No payment config!");
        }
        else
        {
            OpenStore();
        }
    }

    public void OnInitialized()
    {
        if (IsInitialized)
        {
            return;
        }

        IsInitialized = true;
        watchdog?.Stop();
        Log.Info("Payment successfully initialized.");
        OnPaymentInitialized?.Invoke();
    }

    public void OnInitializeFailed(StoreStartFailure reason)
    {
        watchdog?.Stop();
        OnPaymentInitialisationFailed?.Invoke();
        Log.Warning(reason.ToString());
        OnError?.Invoke(reason.ToString());
        // Only this reason leads to a retry, and the watchdog reports silence with it. A store
        // that never answers is thus asked about every 90 seconds: 30 of patience and 60 of pause.
        if (reason == StoreStartFailure.AppNotKnown)
        {
            watchdog = this.CallAfter(Wait.Seconds(SecondsToRetry), OpenStore);
        }
    }

    private void OpenStore()
    {
        // Set before Open, so that an answer given during that call already finds a watchdog to
        // stop. If Open throws, it keeps running and leads to the retry.
        watchdog = this.CallAfter(Wait.Seconds(PatienceSeconds), () => OnInitializeFailed(StoreStartFailure.AppNotKnown));
        try
        {
            PurchasingModule!.Open(paymentItems.FindAll(static item => item.PackageId.Length > 0), this);
        }
        catch (Exception exception)
        {
            OnError?.Invoke(exception.Message);
        }
    }
}
