public sealed class BuyLifePopupData : IPopupData
{
    /// <summary>How many are offered.</summary>
    public int LifeAmount { get; set; }

    public BuyLifePopupSource Source { get; set; }
}
