using System.Collections;

namespace Vostrel.Services.Payment;

/// <summary>Sells for real money: it fills the store with what the savegame server says is sold, and tells how purchases go.</summary>
public partial class PaymentService : ModuleService<PaymentModule>, IInitializeableService
{
    private const float LongestWaitSeconds = 30;

    private bool hasStarted;

    /// <summary>The store is open.</summary>
    public event PaymentCallback? EventPaymentInitializedSuccessfully;

    /// <summary>The store could not be opened at first. It may still be later.</summary>
    public event PaymentCallback? EventPaymentInitializionFailed;

    /// <summary>The game's number at the payment server.</summary>
    public int PortalGameId { get; set; }

    /// <summary>Whether the start of the game waits for the store.</summary>
    public bool WaitForFullInitialization { get; set; } = true;

    /// <summary>The store has said whether it opens.</summary>
    public bool IsInitialized { get; private set; }

    public string InitializeMessage => "Loading Payment";

    public float Progress => hasStarted ? 1 : 0;

    public int Priority => -1;

    public virtual long PlayerPaymentId => long.Parse(ServiceManager.GetService<SavegameService>().UserData.PaymentId ?? "");

    public string PaymentStore => Module.PaymentStore;

    /// <summary>The next pass tries again where there is no player yet. Packages that could not be had at the start stay away.</summary>
    public IEnumerator Initialize()
    {
        if (hasStarted || GetPaymentPackages() is not { } packages || !TryKnowPlayer())
        {
            yield break;
        }

        hasStarted = true;
        ServiceManager.GetService<SaveLoadService>().EventLoadByTokenSuccess += _ => TryKnowPlayer();
        Module.SetGameId(PortalGameId);
        Module.SetPaymentItems(packages);
        Module.OnPaymentInitialisationFailed += OnFirstStartFailed;
        Module.OnPaymentInitialized += OnStoreOpened;
        Module.Initialize();
        for (var seconds = 0f; WaitForFullInitialization && !IsInitialized && seconds < LongestWaitSeconds; seconds += Clock.RealDelta)
        {
            yield return null;
        }
    }

    /// <summary>What was paid for before the game ended can be given now.</summary>
    public virtual void OnEverythingInitialized() => Module.TakeLeftovers();

    /// <summary>None where the server could not be asked.</summary>
    public virtual List<PaymentItem>? GetPaymentPackages()
    {
        var server = ServiceManager.GetService<SavegamePaymentService>();
        if (server.InitializationFailed || server.PaymentPackages == null)
        {
            ServiceLogger.Log(
                this, "Savegame payment service initialization has failed, packages can not be loaded!", ServiceLogger.LogTypes.Warning);
            return null;
        }

        // A server may send gaps in place of packages, and one package twice.
        return [.. server.PaymentPackages.Where(static package => package is { PackageName.Length: > 0 })
            .DistinctBy(static package => package.PackageName)
            .Select(static package => new PaymentItem
            {
                Value = package.BaseValue,
                BonusValue = package.BonusValue,
                Tier = package.Tier ?? "",
                PackageId = package.PackageName!,
            })];
    }

    public PaymentItem? GetPaymentPackage(string packageId) => Module.GetPaymentItem(packageId);

    /// <summary>With the price that the player reads. None for what the store doesn't sell.</summary>
    public PaymentStorePackageDefinition? GetStorePackageDefinition(string packageId) => Module.GetStorePackageDefinition(packageId);

    public string GetLocalizedCurrencySymbol() => Module.GetLocalizedCurrencySymbol();

    public void SetPaymentItems(IEnumerable<PaymentItem> items) => Module.SetPaymentItems(items);

    public void SetCustomStore(IStore module, int? purchaseMethodId = null) => Module.SetCustomStore(module, purchaseMethodId);

    public void CheckForPaymentEvents(string url) => Module.CheckForPaymentEvents(url);

    public void RestorePurchases() => Module.RestorePurchases();

    private bool TryKnowPlayer()
    {
        try
        {
            Module.SetPlayerId(PlayerPaymentId);
            return true;
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            ServiceLogger.Log(
                this, "Could not retrieve player payment id. Payments will not be possible.", ServiceLogger.LogTypes.Warning);
            ServiceLogger.Log(this, exception.Message, ServiceLogger.LogTypes.Warning);
            return false;
        }
    }

    private void OnStoreOpened()
    {
        Module.OnPaymentInitialized -= OnStoreOpened;
        IsInitialized = true;
        EventPaymentInitializedSuccessfully?.Invoke();
    }

    private void OnFirstStartFailed()
    {
        Module.OnPaymentInitialisationFailed -= OnFirstStartFailed;
        IsInitialized = true;
        EventPaymentInitializionFailed?.Invoke();
    }
}
