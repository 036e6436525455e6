namespace Assets.Scripts.Payment;

/// <summary>A line of a plain list of what is sold for real money.</summary>
public sealed class PaymentItemUI : Component
{
    private PaymentItem? item;

    public required Label Text { get; init; }

    public void SetPaymentItem(PaymentItem paymentItem)
    {
        item = paymentItem;
        Text.Text = $"{item.PackageId} {item.Value} {ModuleManager.GetModule<IPaymentModule>()?.GetLocalizedCurrencySymbol()}".TrimEnd();
    }

    public void OnButtonPressed()
    {
        if (item != null)
        {
            ServiceManager.GetService<PLPaymentService>().Purchase(item.PackageId);
        }
    }
}
