namespace Pelorin.UI.Popups;

/// <summary>Where the shop opens.</summary>
public sealed record PremiumShopPopupData : IPopupData
{
    public PremiumShopPopupTabId StartingTabId { get; init; } = PremiumShopPopupTabId.None;

    /// <summary>What the player was short of.</summary>
    public CurrencyType Currency { get; init; }

    public bool ScrollToBottom { get; init; }

    /// <summary>Whether the player's coins and diamonds stay in sight.</summary>
    public bool SwapUI { get; init; }
}
