/*
 * Builds the parts of the start popup and keeps those that change later in fields. The other half
 * of the class fills them with texts, goals and powerups in OnBeforeOpen. BuildLayout has to run
 * before Initialize, which already subscribes to powerupButtonGroup.
 */
namespace Pelorin.UI.Popups;

public sealed partial class StartPopup
{
    /// <summary>So many things to say for each difficulty.</summary>
    private const int SpeechPoolSize = 5;

    /// <summary>
    /// ShowMood uses the number of the difficulty as the index, so the order and count here must
    /// follow DifficultyEnum, or the lookup shows a wrong face or throws.
    /// </summary>
    private static readonly NPCAnimationTrigger[] Faces =
    [
        NPCAnimationTrigger.Happy, NPCAnimationTrigger.Surprised, NPCAnimationTrigger.Thoughtful,
    ];

    private Puppet vet = null!;
    private Label speechText = null!;
    private Label titleText = null!;
    /// <summary>
    /// Stays null when Look.Label is null, so there is no pill and SetupTexts skips its text.
    /// </summary>
    private Label? difficultyText;
    private Label contentText = null!;
    private Label powerupText = null!;
    private ObjectiveTray objectives = null!;
    private PowerupButtonGroup powerupButtonGroup = null!;
    private PLButton playButton = null!;
    private AnimationMachine playButtonAnimator = null!;

    /// <summary>Harder levels can be told by their colours.</summary>
    public required StartPopupLook Look { get; init; }

    protected internal override void BuildLayout(PopupFrame frame)
    {
        vet = frame.AddVet(out speechText);
        titleText = frame.AddRibbon(Look.Ribbon, Look.TitleOutline);
        difficultyText = Look.Label == null ? null : AddDifficulty(frame, Look.Label, Look.TitleOutline);
        frame.AddCloseButton(OnClickClose);
        contentText = frame.AddHeading();
        objectives = new(frame);
        objectives.Node.Add(new HighlightableUIElement(TutorialElementUIType.ObjectivesStartPopup));
        powerupText = frame.AddHeading();
        var powerups = frame.AddRow(spacing: 60);
        powerups.Card.Get<HorizontalGroup>()!.Margins = new(0) { Bottom = 32 };
        powerupButtonGroup = new(powerups);
        playButton = frame.AddMainRow().AddButton(ButtonColor.Green, OnPlayButtonPressed, new(610, 200), textShare: 0.54f);
        playButton.Node.Add(new HighlightableUIElement(TutorialElementUIType.StartLevelButtonStartPopup));
        // The button rests in "Nothing" until OpenButtons sets the "Idle" trigger. Each loop of
        // 1.5 seconds then holds still until 0.4, swells to 1.07 at 0.75, is back at 1.1 and rests
        // for the remainder.
        playButtonAnimator = playButton.Node.Add<AnimationMachine>()
            .AddState("Nothing")
            .AddState("Idle", new Clip(1.5f).Loop().Scale(playButton.Button.Face!, (0, 1), (0.4f, 1), (0.75f, 1.07f), (1.1f, 1)))
            .OnTrigger();
    }

    private static Label AddDifficulty(PopupFrame frame, string label, Color outline)
    {
        var pill = frame.AddLoose("difficulty", Art.Find("interface/labels/" + label), new(0.5f, 1), new(0, -97));
        pill.Size = new(200, 42);
        // Scales picture and text together, so the pill of 200 by 42 covers 300 by 63 in its
        // parent.
        pill.LocalScale = new(1.5f);
        var text = new UiNode("text", pill).Stretch(16, 2, 16, 2);
        return text.Add(new Label { Style = new() { Size = 26, Outline = outline }, SmallestSize = 16, Wraps = false });
    }

    private void ShowMood(DifficultyEnum difficulty) => vet.Show(Faces[(int)difficulty]);
}
