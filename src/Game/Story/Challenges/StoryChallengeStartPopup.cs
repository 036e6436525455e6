/*
 * Fills the popup from its data on opening and follows the service's timer until it has closed.
 * For an offer, the closing itself starts the challenge, whichever way the player closes it; for a
 * running one it changes nothing. The button also passes the player on to the tasks.
 */
namespace Pelorin.UI.Popups;

/// <summary>Offers a challenge, or shows how far the player is in it.</summary>
public sealed partial class StoryChallengeStartPopup : PopupBase<StoryChallengePopupData>
{
    private static StoryChallengeService Challenges => ServiceManager.GetService<StoryChallengeService>();

    protected override void OnBeforeOpen()
    {
        headerText.Text = LocaUtilities.GetTranslation("popup_storychallenge_start_header");
        rewardText.Text = LocaUtilities.GetTranslation("popup_storychallenge_start_reward");
        button.Text = LocaUtilities.GetTranslation("popup_storychallenge_start_button");
        descriptionText.Text = LocaUtilities.GetTranslation($"popup_storychallenge_start_description_{Data.Id}");
        picture.Sprite = ServiceManager.GetService<PelorinResourceService>().GetResource<Sprite>("TaskIcons", Data.DescriptionImage);
        // An expression that is not found falls back to the neutral face, and a reward that is not
        // found to an empty row.
        speaker.Show(Expressions.Find(Data.NpcExpression) ?? NPCAnimationTrigger.Neutral);
        ShowRewards(ServiceManager.GetService<RewardService>().GetRewardsWithCost(Data.RewardIdentifier)?.Rewards ?? []);
        ShowProgress(Data.WatchedCutscenes, Data.NeededCutscenes);
        // Shows the time before the first tick comes; an offer has no countdown of its own yet and
        // keeps its full duration.
        UpdateTimer(Data.RemainingTime);
        Challenges.OnTimerTick += UpdateTimer;
    }

    protected override void OnBeforeClose() => ServiceManager.GetService<PLAudioService>().Play(
        SoundEnum.StoryChallengeStart, SoundBus.UI, volume: 1, frequencyDucking: true);

    protected override void OnAfterClose()
    {
        if (!ServiceManager.HasService<StoryChallengeService>())
        {
            return;
        }

        // Pairs with the subscription in OnBeforeOpen; without it, a popup opened again would be
        // called twice per tick.
        Challenges.OnTimerTick -= UpdateTimer;
        if (Data.IsStart)
        {
            Challenges.StartChallenge(Data.Id);
        }
    }

    private void UpdateTimer(TimeSpan remaining) => timer.UpdateDisplay(remaining);

    private void OnClickButton()
    {
        ServiceManager.GetService<MainUIService>().OnTaskButtonClicked(closeOthers: false);
        Close();
    }
}
