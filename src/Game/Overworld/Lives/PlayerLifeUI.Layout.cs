/*
 * Builds the lives counter: a pill with hearts, amount, countdown and add sign, and a button for
 * the whole of it. Build fills the node fields while it creates the component, and Show later
 * changes their texts, their visibility and the width of the countdown.
 */
namespace Pelorin.UI.MainUI;

public sealed partial class PlayerLifeUI
{
    /// <summary>
    /// Right margin of the countdown beside the add sign. Show changes it to RightEnd during
    /// infinite lives, when the sign is hidden; with full lives the room stays reserved.
    /// </summary>
    private const float RoomForSign = 56;
    private const float RightEnd = 22;

    private Label lifeAmountText = null!;
    private Label countdownText = null!;
    private UiNode infiniteHeart = null!;
    private UiNode addSign = null!;

    /// <param name="bar">What it lies on.</param>
    /// <param name="place">Of its left end, from the upper left corner.</param>
    /// <param name="clicked">Called by a tap anywhere on it.</param>
    public static void Build(UiNode bar, Vector2 place, Action clicked)
    {
        var pill = new UiNode("lives", bar) { Pivot = new(0, 0.5f), Size = new(221, 78) };
        pill.AnchorTo(0, 1).AnchoredPosition = place;
        pill.Add(new Image(Art.Find("interface/panels/counter")));
        var heart = AddHeart(pill, "heart");
        // The nodes are set in the initializer, so they exist before Add receives the component
        // and Activated can call Show.
        var display = pill.Add(new PlayerLifeUI
        {
            countdownText = new UiNode("countdown", pill).Stretch(70, 0, RoomForSign, 0).Add(
                new Label { Style = new() { Size = 36, Color = Looks.OnCream }, SmallestSize = 24, Wraps = false }),
            lifeAmountText = new UiNode("amount", heart).Stretch(12, 14, 12, 8).Add(
                new Label { Style = new() { Size = 44, Outline = Color.FromHex("#8E1730") }, Wraps = false }),
            infiniteHeart = AddHeart(pill, "heart-infinite"),
            addSign = new UiNode("add", pill) { Size = new(44) },
        });
        // Measured from the right edge, a centred sign 44 wide spans 3 to 47, which fits into the
        // 56 of RoomForSign.
        display.addSign.AnchorTo(1, 0.5f).AnchoredPosition = new(-25, 0);
        display.addSign.Add(new Image(Art.Find("interface/add")));
        var button = pill.Add(new Button { Colors = new() { Pressed = Color.FromHex("#E8DCCB") } });
        button.Clicked += clicked;
        PLButton.AddTo(button, opensPopup: true);
    }

    /// <summary>
    /// Both hearts get the same size and place. Show switches just the infinite one, and the plain
    /// one stays active.
    /// </summary>
    private static UiNode AddHeart(UiNode pill, string picture)
    {
        var heart = new UiNode(picture, pill) { Size = new(96) };
        heart.AnchorTo(0, 0.5f).AnchoredPosition = new(18, 0);
        heart.Add(new Image(Art.Find("currency/" + picture)) { KeepsAspect = true, CatchesTaps = true });
        return heart;
    }
}
