namespace Pelorin.UI.Popups;

public sealed class PaymentWaitPopupData : IPopupData
{
    /// <summary>What is said below; where empty, that the store is being asked.</summary>
    public string MessageKey { get; set; } = "Hello World";
}
