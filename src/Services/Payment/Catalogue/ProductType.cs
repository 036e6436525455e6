namespace Vostrel.Modules.Payment;

public enum ProductType
{
    /// <summary>Can be bought again and again.</summary>
    Consumable = 0,

    NonConsumable = 1,
    Subscription = 2,
}
