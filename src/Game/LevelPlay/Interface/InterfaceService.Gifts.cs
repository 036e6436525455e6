namespace Pelorin.BubbleMinigame;

/// <summary>New boosters that the player gets in the middle of a level.</summary>
public sealed partial class InterfaceService
{
    private Node flights = null!;

    /// <summary>Something bought along with the turns flies to where it is used.</summary>
    public void MoveRefillBonusItem(Vector2 startPosition, Reward reward) =>
        FlyingBonusItem.Build(flights, startPosition, reward, WobbleButton);

    /// <summary>The boosters of an offer fly to their button, which counts them.</summary>
    public void BoosterOfferBought(Reward reward, int boosterAmountPrePurchase) =>
        FlyingBooster.Build(flights, reward, boosterAmountPrePurchase);

    private static void WobbleButton(BoosterType type) =>
        ServiceManager.GetService<BoosterService>().GetSpecificBoosterButton(type)?.Wobble();
}
