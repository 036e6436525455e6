/*
 * Shows the number of the current board on a medal in the header. Build creates the label and
 * passes it to the component, which listens for refills from Started on and rewrites the text each
 * time.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>Counts how often the board was filled.</summary>
internal sealed class TurnCounter : Component
{
    private Label number = null!;

    private static GameService Game => ServiceManager.GetService<GameService>();

    public static void Build(UiNode header)
    {
        var medal = LevelLook.PlaceImage(header, "interface/level/turns", 122, 134, 208, 208);
        var number = new UiNode("number", medal.Node) { Size = new(150, 120), AnchoredPosition = new(0, 6) }.Add(new Label
        {
            Style = LevelLook.Counter with { Size = 96, BottomColor = Color.FromHex("#D6FFF4"), Outline = Looks.OutlineOf(ButtonColor.Teal), OutlineWidth = 0.14f },
            SmallestSize = 50,
            Wraps = false,
        });
        LevelLook.PlacePill(header, 122, 224, 150).Text = LocaUtilities.GetTranslation("level_turns");
        medal.Node.Add(new TurnCounter { number = number });
    }

    protected override void Started()
    {
        Game.OnRefillCountChanged += CountOn;
        // The event only reports changes, so the first number has to be written here, without a
        // knock.
        ShowCount();
    }

    private void CountOn()
    {
        ShowCount();
        number.Node.Knock(0.45f, 0.45f);
    }

    /// <summary>
    /// No refill yet reads as 1, the first board; two refills read as 3.
    /// </summary>
    private void ShowCount() => number.Text = (Game.CurrentRefillCount + 1).ToString();
}
