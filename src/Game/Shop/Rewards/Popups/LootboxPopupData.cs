namespace Pelorin.UI.Popups;

/// <param name="RewardPayoutHandler">Called when the player has seen what is in the box, or in order to show it.</param>
/// <param name="Lootbox">With its contents, which the player already owns.</param>
/// <param name="GiveOutReward">Whether the contents are listed here; otherwise that is left to the handler.</param>
public sealed record LootboxPopupData(Action? RewardPayoutHandler, Reward Lootbox, bool GiveOutReward) : IPopupData;
