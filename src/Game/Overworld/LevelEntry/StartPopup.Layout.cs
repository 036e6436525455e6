namespace Pelorin.UI.Popups;

public sealed partial class StartPopup
{
    /// <summary>So many things to say for each difficulty.</summary>
    private const int SpeechPoolSize = 5;

    private static readonly NPCAnimationTrigger[] Faces =
    [
        NPCAnimationTrigger.Happy, NPCAnimationTrigger.Surprised, NPCAnimationTrigger.Thoughtful,
    ];

    private Puppet vet = null!;
    private Label speechText = null!;
    private Label titleText = null!;
    private Label? difficultyText;
    private Label contentText = null!;
    private Label powerupText = null!;
    private UiNode objectiveGroup = null!;
    private PowerupButtonGroup powerupButtonGroup = null!;
    private PLButton playButton = null!;
    private AnimationMachine playButtonAnimator = null!;

    /// <summary>Harder levels can be told by their colours.</summary>
    public required StartPopupLook Look { get; init; }

    protected internal override void BuildLayout(PopupFrame frame)
    {
        vet = frame.AddVet(out speechText);
        titleText = frame.AddRibbon(Look.Ribbon, Look.TitleOutline);
        difficultyText = Look.Label == null ? null : AddDifficulty(frame, Look.Label);
        frame.AddCloseButton(OnClickClose);
        contentText = frame.AddHeading();
        objectiveGroup = AddTray(frame);
        powerupText = frame.AddHeading();
        var powerups = frame.AddRow(spacing: 60);
        powerups.Card.Get<HorizontalGroup>()!.Margins = new(0) { Bottom = 32 };
        powerupButtonGroup = new(powerups);
        playButton = frame.AddMainRow().AddButton(ButtonColor.Green, OnPlayButtonPressed, new(610, 200), textShare: 0.54f);
        playButton.Node.Add(new HighlightableUIElement(TutorialElementUIType.StartLevelButtonStartPopup));
        playButtonAnimator = playButton.Node.Add<AnimationMachine>()
            .AddState("Nothing")
            .AddState("Idle", new Clip(1.5f).Loop().Scale(playButton.Button.Face!, (0, 1), (0.4f, 1), (0.75f, 1.07f), (1.1f, 1)))
            .OnTrigger();
    }

    private static Label AddDifficulty(PopupFrame frame, string label)
    {
        var pill = frame.AddLoose("difficulty", Art.Find("interface/labels/" + label), new(0.5f, 1), new(0, -97));
        pill.Size = new(200, 42);
        pill.LocalScale = new(1.5f);
        var text = new UiNode("text", pill).Stretch(16, 2, 16, 2);
        return text.Add(new Label { Style = new() { Size = 26 }, SmallestSize = 16, Wraps = false });
    }

    private static UiNode AddTray(PopupSection frame)
    {
        var tray = new UiNode("objectives", frame.Card) { Size = new(100, 186) };
        tray.Add(new LayoutElement { FlexibleWidth = 1, PreferredHeight = 186 });
        tray.Add(new Image(Art.Find("interface/panels/inset")));
        tray.Add(new HorizontalGroup { Margins = new(20, 10, 20, 10), Spacing = 22, Alignment = new(0.5f) });
        tray.Add(new HighlightableUIElement(TutorialElementUIType.ObjectivesStartPopup));
        return tray;
    }

    private void ShowMood(DifficultyEnum difficulty) => vet.Show(Faces[(int)difficulty]);

    /// <summary>Side by side, with lines between them. The more there are, the smaller they are.</summary>
    private void ShowObjectives(IReadOnlyList<ObjectiveDataForConfig> objectives)
    {
        objectiveGroup.DestroyChildren();
        var size = objectives.Count <= 3 ? 108 : 324f / objectives.Count;
        for (var i = 0; i < objectives.Count; i++)
        {
            if (i > 0)
            {
                new UiNode("line", objectiveGroup) { Size = new(5, 134) }.Add(new Image(Sprite.Solid) { Color = Color.FromHex("#E2B070") });
            }

            var objective = AddObjective(size);
            objective.Setup(objectives[i]);
            JumpIn(objective.Picture.Node, delay: 0.25f + 0.12f * i);
        }
    }

    private static void JumpIn(Node picture, float delay)
    {
        picture.LocalScale = Vector2.Zero;
        picture.ScaleTo(1, 0.4f).SetEase(Ease.OutBack).SetDelay(delay);
    }

    private ObjectiveUI AddObjective(float size)
    {
        var row = new UiNode("objective", objectiveGroup);
        row.Add(new LayoutElement { FlexibleWidth = 1 });
        row.Add(new HorizontalGroup { Spacing = size * 0.12f, Alignment = new(0.5f) });
        return row.Add(new ObjectiveUI
        {
            Picture = new UiNode("picture", row) { Size = new(size) }.Add(new Image { KeepsAspect = true }),
            Counter = new UiNode("count", row).Add(new Label
            {
                Style = new() { Size = size * 0.58f, BottomColor = Color.FromHex("#FFF0C8"), Outline = Looks.OnCream, OutlineWidth = 0.16f },
                SmallestSize = size * 0.3f,
                Wraps = false,
            }),
        });
    }
}
