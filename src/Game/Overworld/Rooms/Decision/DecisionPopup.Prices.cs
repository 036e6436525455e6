namespace Pelorin.UI.Popups;

/// <summary>Some looks cost coins or diamonds, once.</summary>
public sealed partial class DecisionPopup
{
    private const float FlightSeconds = 0.75f;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    /// <summary>None for what is free, or the player's already.</summary>
    private (CurrencyType Currency, int Amount)? PriceOf(int variant) =>
        SignOf(variant) is (var currency, { } amount) ? (currency, amount) : null;

    /// <summary>What stands on it. What was bought has no amount any more.</summary>
    private (CurrencyType Currency, int? Amount)? SignOf(int variant)
    {
        var isKept = WasRenovated && variant == Data.InitialVariantId;
        if (isKept || ServiceManager.GetService<SeasonpassService>().HasPurchasedTrack(SeasonpassTrack.Diamond))
        {
            return null;
        }

        foreach (var price in Thing.Currencies)
        {
            if (price.Index == variant)
            {
                return (price.CurrencyType, WasBought(variant) ? null : Math.Abs(price.Price));
            }
        }

        return null;
    }

    /// <summary>What changes together is paid for once.</summary>
    private bool WasBought(int variant) => Account.GetPLAssetUserPurchases().Exists(
        purchase => purchase.PLAssetVariant == variant && Thing.WholeGroup.Any(thing => thing.ConfigId == purchase.PLAssetId));

    private void RememberPurchase() => Account.SetPLAssetUserPurchases(
        [.. Account.GetPLAssetUserPurchases(), new(Thing.ConfigId, selectedId, ServiceManager.GetService<TimeService>().UtcNow)]);

    /// <summary>What was paid flies from the header to the look that it pays for.</summary>
    private void FlyCurrency(CurrencyType currency, Action landed)
    {
        var start = (currency == CurrencyType.Coins ? MainInterface.GetUiCoinTransform() : MainInterface.GetUiDiamondTransform()).Position;
        var goal = items.Find(item => item.VariantId == selectedId)?.Node.Position ?? placeButton.Node.Position;
        var flying = new UiNode("payment", Node) { Size = new(80), Position = start };
        flying.Add(new Image(ServiceManager.GetService<RewardService>().GetCurrencySpriteFromCurrencyType(currency)) { KeepsAspect = true });
        new Sequence(flying)
            .Join(flying.MoveAlongCurve(goal, start + new Vector2(0, -5), (start + goal) / 2, FlightSeconds))
            .Join(flying.ScaleTo(2.5f, FlightSeconds))
            .AddComplete(() =>
            {
                flying.Destroy();
                landed();
            });
    }
}
