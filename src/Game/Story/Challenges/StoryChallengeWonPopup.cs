/*
 * Builds the popup for a story challenge that was won, with ribbon, text, reward icons and one
 * button that closes it. BuildLayout must run first, since it fills the fields that OnBeforeOpen
 * writes to. The reward identifier in Data ties opening and closing together: it picks the icons
 * at first and goes to the reward service at the end.
 */
namespace Pelorin.UI.Popups;

/// <summary>The player was in time, and has the reward already.</summary>
public sealed class StoryChallengeWonPopup : PopupBase<StoryChallengeWonPopupData>
{
    private Label headerText = null!;
    private Label contentText = null!;
    private PLButton button = null!;
    private PopupSection items = null!;
    private Confetti confetti = null!;

    private static RewardService Rewards => ServiceManager.GetService<RewardService>();

    protected internal override void BuildLayout(PopupFrame frame)
    {
        confetti = Confetti.Build(frame.AddLoose("confetti", null, new(0.5f, 0.9f)));
        frame.AddVet(out contentText).Show(NPCAnimationTrigger.Excited);
        frame.PutBehind(SunRays.Build(frame.Card, 2200), new(0, -120));
        headerText = frame.AddRibbon(ButtonColor.Purple);
        items = frame.AddInset().AddRow(spacing: 24);
        button = frame.AddMainButton(OnClickClose);
    }

    protected override void OnBeforeOpen()
    {
        headerText.Text = LocaUtilities.GetTranslation("popup_storychallenge_won_header");
        contentText.Text = LocaUtilities.GetTranslation("popup_storychallenge_won_content");
        button.Text = LocaUtilities.GetTranslation("popup_storychallenge_won_button");
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.StoryChallengeEnd, SoundBus.UI, volume: 1, frequencyDucking: true);
        // The row is built once, but filled at each opening, so icons of an earlier opening would
        // otherwise stay beside the new ones.
        items.Card.DestroyChildren();
        // Without rewards for the identifier the row stays empty and the popup opens all the same.
        foreach (var reward in Rewards.GetRewardsWithCost(Data.RewardIdentifier)?.Rewards ?? [])
        {
            new RewardPopupItem(items.Card, 230).Setup(reward);
        }
    }

    protected override void OnAfterOpen() => confetti.Throw(90);

    protected override void OnBeforeClose() => Rewards.PayOutNoRewards(Data.RewardIdentifier, RewardPopupSource.StoryChallenge);
}
