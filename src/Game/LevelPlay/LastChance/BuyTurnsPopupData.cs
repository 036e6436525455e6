namespace Pelorin.UI.Popups;

public sealed class BuyTurnsPopupData : IPopupData
{
    public BuyTurnsSource Source { get; set; }

    /// <summary>How often turns were bought in this level, 2 at most. Each time they cost more.</summary>
    public int RefillAmount { get; set; }
}
