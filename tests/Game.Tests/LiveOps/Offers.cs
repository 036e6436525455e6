/*
 * Builds data for offer popups from the running game's rewards and sheets, so a game must have
 * been started.
 */
namespace Pelorin.Tests.LiveOps;

/// <summary>Offers as players get them, whatever day it is.</summary>
internal static class Offers
{
    /// <summary>
    /// Began a minute ago and runs for 82,800 seconds, which is 23 hours, so it is open on any day.
    /// </summary>
    public static HotDealsPopupData SaturdayBasket(string package = "com.vostrel.pelorin.hotdeal_6") => new(
        1,
        new() { Id = 1, Identifier = package, StartTime = (int)TestClock.Shared.GetUtcNow().ToUnixTimeSeconds() - 60, RunTime = 82800, Discount = 50 },
        StartedGame.Get<RewardService>().GetRewardsWithCost(package)!);

    /// <summary>
    /// First throws if no row has this id. The watched count is taken as given.
    /// </summary>
    public static StoryChallengePopupData Challenge(int watched, int id = 1)
    {
        var row = StartedGame.Get<ConfigWrapper>().GetAllStoryChallengeTemplates().First(row => row.Id == id);
        return new()
        {
            Id = row.Id,
            DescriptionImage = row.ImageName,
            NpcExpression = row.NpcExpression,
            RemainingTime = row.DurationTimeSpan,
            RewardIdentifier = row.RewardIdentifier,
            WatchedCutscenes = watched,
            NeededCutscenes = row.CutsceneIds.Count,
        };
    }
}
