namespace Pelorin.BubbleMinigame;

public sealed partial class BoosterButton
{
    /// <summary>Each booster is offered on the spot once; after that the shop has more.</summary>
    private void OfferMore()
    {
    }
}
