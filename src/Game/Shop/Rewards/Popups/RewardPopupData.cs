namespace Assets.Scripts.UI.Popups;

/// <param name="Rewards">What was paid out.</param>
/// <param name="Source">What it is for.</param>
/// <param name="HeaderKey">The text above a gift.</param>
/// <param name="TextKey">What is said to a gift.</param>
public sealed record RewardPopupData(
    IReadOnlyList<Reward> Rewards, RewardPopupSource Source, string HeaderKey = "", string TextKey = "") : IPopupData;
