namespace Vostrel.Modules.Payment;

/// <summary>Which store it is, for those who count payments.</summary>
public sealed partial class PaymentModule
{
    private const int Apple = 64;
    private const int Android = 71;
    private const int Amazon = 88;
    private const int Unknown = -1;

    private int? customStoreId;

    public int PaymentMethod => customStoreId ?? Runtime.Platform.Device.SystemFamily switch
    {
        SystemFamily.MacOS or SystemFamily.Windows => Apple,
        SystemFamily.Linux => Android,
        _ => Unknown,
    };

    public string PaymentStore => PaymentMethod switch
    {
        Apple => "apple",
        Android => "android",
        Amazon => "amazon",
        _ => "unknown",
    };

    /// <param name="module">Takes the place of the store that was there.</param>
    /// <param name="purchaseMethodId">The number by which the payment server knows it; none for the usual one of this machine.</param>
    public void SetCustomStore(IStore module, int? purchaseMethodId = null)
    {
        PurchasingModule = module;
        customStoreId = purchaseMethodId;
    }

    /// <summary>Who pays where, as the payment server wants it.</summary>
    public string GetPayloadJson() => JsonText.Write(new { GameId, UserId = PlayerId.ToString(), Store = PaymentStore });
}
