/*
 * Builds the start popup and draws the parts whose number depends on the challenge. BuildLayout
 * creates the fixed nodes and leaves bar and rewards empty; ShowProgress and ShowRewards fill them
 * when the popup opens, so they need BuildLayout to have run.
 */
namespace Pelorin.UI.Popups;

public sealed partial class StoryChallengeStartPopup
{
    private const float BarWidth = 620;
    private const float MarkerSize = 104;

    private Label headerText = null!;
    private Label descriptionText = null!;
    private Label rewardText = null!;
    private Timer timer = null!;
    private PLButton button = null!;
    private Image picture = null!;
    private Puppet speaker = null!;
    private PopupSection rewards = null!;
    private UiNode bar = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        speaker = frame.AddVet(out descriptionText);
        headerText = frame.AddRibbon(ButtonColor.Purple);
        frame.AddCloseButton(OnClickClose);

        var task = frame.AddInset().AddRow(spacing: 30);
        picture = task.AddPicture(new(350, 270));
        var clock = task.AddColumn(spacing: 4);
        clock.AddPicture(new(130), Art.Find("presents/stopwatch"));
        var timerText = clock.AddText(72, FontWeight.ExtraBold);
        timerText.Style = timerText.Style with { Color = Looks.Accent };
        timerText.Wraps = false;
        timer = timerText.Node.Add(new Timer());

        // The markers are centred on their stops, so the last one reaches half its width past the
        // track. One marker more leaves that room on both sides: 620 + 104 = 724.
        bar = new UiNode("progress", frame.Card) { Size = new(BarWidth + MarkerSize, MarkerSize + 8) };
        rewardText = frame.AddHeading();
        rewards = frame.AddRow(spacing: 24);
        button = frame.AddMainButton(OnClickButton);
    }

    private void ShowRewards(IReadOnlyList<Reward> package)
    {
        // What an earlier opening has put there goes first, or the rewards would pile up.
        rewards.Card.DestroyChildren();
        foreach (var reward in package)
        {
            new RewardPopupItem(rewards.Card, 190).Setup(reward);
        }
    }

    /// <summary>A stop at the end of each part of the way.</summary>
    private void ShowProgress(int watched, int needed)
    {
        bar.DestroyChildren();
        var track = new UiNode("track", bar) { Size = new(BarWidth, 40) };
        track.Add(new Image(Art.Find("interface/controls/track")));
        var fill = new UiNode("fill", track).Stretch();
        // Needed has to be at least 1, which holds as the service keeps only challenges with a
        // cutscene. The cast makes 1 of 4 fill 0.25, where whole numbers would give 0.
        fill.Add(new Image(Art.Find("interface/controls/fill-green")) { FillDirection = FillDirection.ToRight, FillAmount = (float)watched / needed });
        // Counts from 1, as the empty end has no stop: with 4 needed they stand at 0.25, 0.5, 0.75
        // and 1. With 2 watched, the first two are ticked and the fill ends at the second.
        for (var i = 1; i <= needed; i++)
        {
            var place = new UiNode("marker", track) { Size = new(MarkerSize) };
            place.AnchorTo((float)i / needed, 0.5f).AnchoredPosition = Vector2.Zero;
            new StoryChallengeMarker(place).Setup(isFinished: watched >= i);
        }
    }
}
