/*
 * Builds the shelf in the footer and shows on it how the stars compare with the cost of a task.
 * Build creates the component and then fills its fields, so a board made in any other way lacks
 * them. ShowCheapest turns a choice of tasks into the count, the fill of the star and the note.
 * The flight of a won star takes its star from BuildFlyingStar, its sparks from StartStarParticles
 * and its goal from boardStar.
 */
namespace Pelorin.UI.MainUI;

public sealed partial class QuestBoard
{
    public const float Height = 244;

    /// <summary>Wider than a phone, where its ends with all that hangs there are out of sight.</summary>
    public const float Width = 1340;

    private AnimationMachine animator = null!;
    private ParticleSystem starParticles = null!;
    private Image starFillImage = null!;
    private UiNode boardStar = null!;
    private UiNode headerStar = null!;
    private Label starCountText = null!;
    private TaskNote note = null!;

    /// <summary>
    /// Raised through Choose, so it may come later than the tap, or not at all if a popup, a
    /// tutorial or the loading screen is there once the wait is over.
    /// </summary>
    public event Action? OnQuestButtonClicked;

    /// <summary>Where stars fly to.</summary>
    public UiNode StarIcon => boardStar;

    public static QuestBoard Build(UiNode footer, UiNode headerStar)
    {
        new UiNode("wood", footer) { Size = new(Width, Height) }.Add(new Image(Art.Find("interface/quest-board")) { CatchesTaps = true });
        // The component sits on this node and not on the wood, so these are the bounds within
        // which Shield lets taps through.
        var shelf = new UiNode("shelf", footer) { Size = new(Screen.SmallestSize.X, Height) };
        var board = shelf.Add(new QuestBoard { headerStar = headerStar });
        board.AddTaskButton(shelf);
        board.note = new(shelf.Place("note", -110, 2, 372, 194), board.ShowAllTasks);
        // The order matters: SetPlayButtonType activates the button whose index equals the number
        // of the difficulty, so 0 shows green, 1 purple and 2 night.
        board.playButtons = [.. new[] { ButtonColor.Green, ButtonColor.Purple, ButtonColor.Night }.Select(color => AddPlayButton(shelf, color))];
        return board;
    }

    private static PlayButton AddPlayButton(UiNode shelf, ButtonColor color)
    {
        var button = PlayButton.Build(shelf, color);
        ((UiNode)button.Node).AnchoredPosition = new(308, -4);
        button.Node.Add(new HighlightableUIElement(TutorialElementUIType.PlayButton));
        return button;
    }

    /// <summary>A round plate with the star that fills up.</summary>
    private void AddTaskButton(UiNode shelf)
    {
        var plate = shelf.Place("tasks", -412, 16, 188, 188);
        plate.Add(new Image(Art.Find("interface/plates/teal")));
        var face = new UiNode("face", plate).Stretch();
        var button = plate.Add(new Button { Face = face, PressDepth = 5, Colors = new() { Pressed = Color.FromHex("#DDD0C4") } });
        button.Clicked += ShowAllTasks;
        PLButton.AddTo(button, opensPopup: true);
        plate.Add(new HighlightableUIElement(TutorialElementUIType.TaskBoard));

        // The empty star, its fill and the sparks hang on this node and swing with it in Idle,
        // while the count lies on the face and stays readable.
        boardStar = face.Place("star", 0, 8, 148, 148);
        boardStar.Add(new Image(Art.Find("currency/star-empty")) { KeepsAspect = true });
        starFillImage = new UiNode("fill", boardStar).Stretch().Add(
            new Image(Art.Find("currency/star")) { KeepsAspect = true, FillDirection = FillDirection.Up });
        starCountText = face.Place("count", 0, 2, 130, 60).Add(
            new Label { Style = new() { Size = 48, BottomColor = Color.FromHex("#FFF3D2"), Outline = Looks.OnCream }, SmallestSize = 28, Wraps = false });
        starParticles = AddStarParticles(boardStar);

        var ribbon = face.Place("ribbon", 0, -84, 156, 46);
        ribbon.Add(new Image(Art.Find("interface/labels/coral")));
        var name = new UiNode("text", ribbon).Stretch(14, 2, 14, 0);
        name.Add(new Label { Style = new() { Size = 32, Outline = Looks.OutlineOf(ButtonColor.Coral) }, SmallestSize = 18, Wraps = false });
        name.Add(new Pelorin.Utility.TmpTranslation("ui_tasks"));

        animator = plate.Add<AnimationMachine>()
            .AddState("Nothing").OnTrigger()
            .AddState("Idle", new Clip(2).Loop()
                .Rotation(boardStar, (0, 0), (0.12f, 9), (0.3f, -8), (0.48f, 6), (0.66f, -3), (0.8f, 0), (2, 0))
                .Scale(boardStar, (0, 1), (0.3f, 1.14f), (0.8f, 1), (2, 1))).OnTrigger();
    }

    private static ParticleSystem AddStarParticles(UiNode star) => new UiNode("sparks", star).Add(new ParticleSystem
    {
        Sprites = Art.FindEffects("star", "twinkle"),
        PlaysWhenActivated = false,
        Burst = new(0, 26),
        Duration = 0.2f,
        Lifetime = new(0.5f, 1),
        Speed = new(3, 9),
        Size = new(0.4f, 1.1f),
        Shape = EmissionShape.Circle(1.8f),
        Spin = new(-200, 200),
        Drag = 3,
        StartColor = ParticleColor.Between(Color.FromHex("#FFD84A"), Color.White),
        Growth = (1, 0),
    });

    /// <summary>
    /// One particle system serves both the stop in the middle and the landing, so its place is set
    /// before each burst. StarAnimationFinished destroys the flying star first, and the sparks then
    /// come from the board's star.
    /// </summary>
    private void StartStarParticles()
    {
        starParticles.Node.Position = MovingStarSequenceIsActive ? flyingStar!.Position : boardStar.Position;
        starParticles.Play();
    }

    /// <summary>
    /// The star hangs on the canvas rather than on the shelf, as it starts at the header and
    /// crosses the screen.
    /// </summary>
    private UiNode BuildFlyingStar(Vector2 place)
    {
        var star = new UiNode("flying star", Node.GetInAncestors<Canvas>()!.Node) { Size = new(92), Position = place };
        star.Add(new Image(Art.Find("currency/star")) { KeepsAspect = true });
        // As a child of the star the shield flies with it and goes when it is destroyed. At ten
        // times the smallest screen it still covers the view when the star is far from the centre.
        // Taps on the shelf pass, and Choose keeps them for later.
        var shield = new UiNode("shield", star) { Size = 10 * Screen.SmallestSize };
        shield.Add(new TapZone());
        shield.Add(new Shield((UiNode)Node));
        return star;
    }

    /// <summary>How many of the stars are there, and what they are for. Where none are needed there is nothing to count.</summary>
    private void ShowCheapest(IEnumerable<Task> choice)
    {
        // Null when there is no task to choose from; among equally cheap ones the first wins.
        var next = choice.MinBy(task => task.TaskCost);
        // Stars beyond the cost are not shown: with a cost of 5, 3 stars give "3/5" and 7 give
        // "5/5".
        starCountText.Text = next is null or { TaskCost: 0 } ? "" : $"{Math.Min(Stars, next.TaskCost)}/{next.TaskCost}";
        note.Show(next);
        // A fill that still runs would overwrite the amount set below, which UpdateStarIcon reads
        // right afterwards as the goal of its own animation.
        Runtime.Tweens.KillAll(starFillImage);
        // A free task counts as full, which also avoids dividing by zero. The cast keeps the
        // fraction: 3 stars of 5 give 0.6, where whole numbers would give 0.
        starFillImage.FillAmount = next switch
        {
            null => 0,
            { TaskCost: <= 0 } => 1,
            _ => Math.Clamp((float)Stars / next.TaskCost, 0, 1),
        };
    }
}
