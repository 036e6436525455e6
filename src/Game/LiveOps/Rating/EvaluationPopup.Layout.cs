/*
 * Builds the rating popup and keeps the parts that ShowRating later fills with texts, a face and
 * lit stars. A tap on a star reaches OnStarPressed with its index, which stores the rating and
 * redraws everything.
 */
namespace Assets.Scripts.UI.Popups;

public sealed partial class EvaluationPopup
{
    private const int Stars = 5;

    /// <summary>From "no star yet" to "all five".</summary>
    private static readonly NPCAnimationTrigger[] Faces =
    [
        NPCAnimationTrigger.Smiling, NPCAnimationTrigger.Sad, NPCAnimationTrigger.Thoughtful, NPCAnimationTrigger.Happy,
    ];

    /// <summary>
    /// Lit from index 0 up to the rating: 2 lights three stars, and Mood, 2 / 2 + 1 = 2, picks
    /// Thoughtful from Faces.
    /// </summary>
    private readonly Toggle[] starToggles = new Toggle[Stars];
    private Label titleText = null!;
    private Label speechText = null!;
    private PLButton confirmButton = null!;
    private Puppet vet = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        vet = frame.AddVet(out speechText);
        titleText = frame.AddRibbon(ButtonColor.Honey);
        frame.AddCloseButton(OnClickClose);
        var stars = frame.AddRow(spacing: 8);
        for (var i = 0; i < Stars; i++)
        {
            starToggles[i] = AddStar(stars, i);
        }

        confirmButton = frame.AddMainButton(OnPressedRatingButton);
    }

    /// <summary>A second tap on a star leaves it lit: each tap only says how many there are.</summary>
    private Toggle AddStar(PopupSection row, int index)
    {
        var look = new ToggleLook { Off = Art.Find("currency/star-empty"), On = Art.Find("currency/star") };
        var toggle = look.Build(row.Card, "star");
        // As a parameter, index is separate for each star; a handler that captured the loop's i
        // would see 5.
        toggle.Changed += _ => OnStarPressed(index);
        PLButton.AddTo(toggle);
        return toggle;
    }
}
