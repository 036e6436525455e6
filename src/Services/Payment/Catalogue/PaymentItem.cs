namespace Vostrel.Modules.Payment;

/// <summary>Something that is sold for real money.</summary>
public sealed class PaymentItem
{
    public int Value { get; set; }

    /// <summary>Including the bonus.</summary>
    public int BonusValue { get; set; }

    /// <summary>Names the price.</summary>
    public string Tier { get; set; } = "";

    public bool IsBonusOffer { get; set; }

    public bool IsBestPrice { get; set; }

    /// <summary>The product's id in the store.</summary>
    public string PackageId { get; set; } = "";

    public ProductType Type { get; set; }

    public List<int> BonusItems { get; set; } = [];

    /// <summary>What prices are compared by.</summary>
    public int IngameCurrency { get; set; }

    /// <summary>How much more there is than without the bonus, in percent.</summary>
    public int Discount => Value == 0 ? 0 : (int)MathF.Round(((float)BonusValue / Value - 1) * 100);

    public int DiscountValue => BonusValue - Value;
}
