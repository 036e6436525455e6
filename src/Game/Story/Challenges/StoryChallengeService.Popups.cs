/*
 * Queues the popups of the challenge service: the offer or the running state, the win and the
 * loss. The start popup serves two cases, told apart by isStart: if true, closing it starts the
 * challenge, otherwise it just shows how things stand.
 */
namespace Pelorin.StoryChallenges;

public sealed partial class StoryChallengeService
{
    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    public void OpenRunningChallengePopup()
    {
        if (CurrentChallenge is { } challenge)
        {
            ShowChallenge(challenge, TimeSpan.FromSeconds(GetRemainingTime()), isStart: false);
        }
    }

    /// <summary>The challenge begins when the player has read of it.</summary>
    private void ShowStartChallengePopup(int challengeId)
    {
        if (Find(challengeId) is { } challenge)
        {
            ShowChallenge(challenge, challenge.DurationTimeSpan, isStart: true);
        }
        else
        {
            Log.Error($"Keine Challenge mit der Id: {challengeId}");
        }
    }

    /// <summary>
    /// The numbers are taken when the popup is queued. Watched and needed both include the first
    /// cutscene, so a chain of 4 with only the first one seen gives 1 of 4.
    /// </summary>
    private static void ShowChallenge(StoryChallengeTemplate challenge, TimeSpan remaining, bool isStart) =>
        Popups.EnqueuePopup<StoryChallengeStartPopup, StoryChallengePopupData>(new()
        {
            Id = challenge.Id,
            DescriptionImage = challenge.ImageName,
            NpcExpression = challenge.NpcExpression,
            RemainingTime = remaining,
            RewardIdentifier = challenge.RewardIdentifier,
            IsStart = isStart,
            WatchedCutscenes = StoryChallengeChain.CountWatched(challenge, Account.GetFinishedCutscenes()),
            NeededCutscenes = challenge.CutsceneIds.Count,
        });

    /// <summary>
    /// The challenge is handed in because Win ends it first, which sets CurrentChallenge to null.
    /// </summary>
    private static void OpenWonPopup(StoryChallengeTemplate challenge) =>
        Popups.EnqueuePopup<StoryChallengeWonPopup, StoryChallengeWonPopupData>(new(challenge.Id, challenge.RewardIdentifier));

    private void OpenLostPopup()
    {
        if (!wasLostPopupShown)
        {
            wasLostPopupShown = true;
            // It would otherwise still show the running challenge while the next popup says that
            // time is up.
            Popups.Get<StoryChallengeStartPopup>()?.ForceClose();
            Popups.EnqueuePopup<StoryChallengeLostPopup>();
        }
    }
}
