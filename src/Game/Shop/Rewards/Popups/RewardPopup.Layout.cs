/*
 * Builds the reward popup once and holds the methods that fill it. OnBeforeOpen calls ShowWords
 * and ShowRewards with what this opening is about, and the confetti waits until the popup is open.
 * Long words move from the speech bubble into a letter, and the goods are spread over rows in a
 * tray.
 */
namespace Pelorin.UI.Popups;

public sealed partial class RewardPopup
{
    private const int MostInARow = 3;

    /// <summary>In letters. Longer words of the support are a letter of their own.</summary>
    private const int LongestSpeech = 200;

    private const float FirstSeconds = 0.3f;
    private const float SecondsBetween = 0.13f;

    private Label titleText = null!;
    private Label speechText = null!;
    private FadingWindow letter = null!;
    private Label letterText = null!;
    private PLButton button = null!;
    private PopupSection tray = null!;
    private Confetti[] confetti = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        confetti = [AddConfetti(frame, 0), AddConfetti(frame, 1)];
        frame.AddVet(out speechText).Show(NPCAnimationTrigger.Excited);
        frame.PutBehind(SunRays.Build(frame.Card, 2200), new(0, -120));
        titleText = frame.AddRibbon(ButtonColor.Honey);
        letter = new FadingWindow(frame, largestHeight: 420);
        letterText = letter.Content.Add(new Label { Style = new() { Size = 44, Weight = FontWeight.Bold, Color = Looks.OnCream } });
        tray = frame.AddInset(spacing: 12);
        button = frame.AddMainButton(OnClickClose);
    }

    protected override void OnAfterOpen()
    {
        foreach (var corner in confetti)
        {
            corner.Throw(70);
        }
    }

    private void ShowWords(string words)
    {
        // Exactly 200 letters still fit the bubble; from 201 on they go into the letter and the
        // bubble says the usual sentence instead. Whether the letter is active decides the lines
        // below, so this comes first.
        letter.Node.Active = words.Length > LongestSpeech;
        letterText.Text = letter.Node.Active ? words : "";
        // The height is measured from the text, which therefore has to be set before.
        letter.Show(letterText.TextSize.Y);
        speechText.Text = letter.Node.Active ? LocaUtilities.GetTranslation("popup_reward_content") : words;
        ((UiNode)speechText.Node.Parent!).Size = new(528, speechText.Text.Length > 60 ? 320 : 220);
    }

    /// <summary>From a lower corner towards the middle of the screen.</summary>
    private static Confetti AddConfetti(PopupFrame frame, int side) => Confetti.Build(
        frame.AddLoose("confetti", null, new(side, 0.1f)), direction: side == 0 ? 74 : 106, spread: 50);

    private void ShowRewards(IReadOnlyList<Reward> rewards)
    {
        tray.Card.DestroyChildren();
        tray.Card.Active = rewards.Count > 0;
        // Rounded up: 7 rewards need 3 rows. None give 0 rows, and the loop with its division is
        // skipped.
        var rows = (rewards.Count + MostInARow - 1) / MostInARow;
        for (var (row, shown) = (0, 0); row < rows; row++)
        {
            var items = tray.AddRow(spacing: 24);
            // Worked out once per row, as the rest divided by the rows left and rounded up: 7
            // rewards stand as 3, 2 and 2, not 3, 3 and 1.
            for (var left = (rewards.Count - shown + rows - row - 1) / (rows - row); left > 0; left--, shown++)
            {
                var item = new RewardPopupItem(items.Card, WidthFor(rewards.Count));
                // The amount is looked up in the full list, since bonuses have been left out of
                // the one shown.
                item.Setup(rewards[shown], rewards[shown].AmountIn(Data.Rewards));
                item.Appear(FirstSeconds + shown * SecondsBetween);
            }
        }
    }

    /// <summary>
    /// The smallest size begins with the seventh reward, which is also the first to need a third
    /// row.
    /// </summary>
    private static float WidthFor(int rewards) => rewards switch
    {
        1 => 300,
        <= 6 => 226,
        _ => 180,
    };
}
