namespace Pelorin.Payment;

/// <summary>The part that a reward plays when its package is shown.</summary>
public enum DisplayType
{
    BigItem = 0,
    Badge = 1,
    SmallItem = 2,

    /// <summary>Says how large the package is shown; never an item itself.</summary>
    SizeChanger = 3,

    BaseCurrency = 4,

    /// <summary>Shown as an addition to the base currency.</summary>
    BonusCurrency = 5,
}
