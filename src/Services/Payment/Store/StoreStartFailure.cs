namespace Vostrel.Modules.Payment;

/// <summary>Why a store could not be opened.</summary>
public enum StoreStartFailure
{
    PurchasingUnavailable = 0,
    NoProductsAvailable = 1,

    /// <summary>Also where it doesn't answer at all.</summary>
    AppNotKnown = 2,
}
