/*
 * Names the won challenge and the reward that its popup shows.
 */
namespace Pelorin.UI.Popups;

public sealed record StoryChallengeWonPopupData(int Id, string RewardIdentifier) : IPopupData;
