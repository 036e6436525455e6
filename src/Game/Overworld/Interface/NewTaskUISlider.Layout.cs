/*
 * Builds one banner for a new task: a note with a picture, a header, the task, and its cost beside
 * a star. Build leaves it inactive and out of sight, with empty texts, until an announcement calls
 * Setup and slides it in. Put places each piece from the lower left corner of its parent.
 */
namespace Pelorin.UI.MainUI;

public sealed partial class NewTaskUISlider
{
    /// <summary>It rests this far outside of the screen.</summary>
    public const float HiddenWidth = 537;

    private Label headerText = null!;
    private Label taskText = null!;
    private Label taskCostText = null!;
    private Image taskImage = null!;

    /// <param name="canvas">What it lies on.</param>
    /// <param name="height">From the lower edge of the screen.</param>
    public static NewTaskUISlider Build(UiNode canvas, float height)
    {
        // Held at its lower left corner, it is 527 wide and reaches from -537 to -10, so 10 units
        // separate it from the screen. Moved by HiddenWidth, its left edge lies exactly on the
        // screen's edge.
        var node = new UiNode("new task", canvas) { Pivot = Vector2.Zero, Size = new(HiddenWidth - 10, 196), Active = false };
        node.AnchorTo(0, 0).AnchoredPosition = new(-HiddenWidth, height);
        node.Add(new Image(Art.Find("interface/panels/note")));
        var banner = node.Add(new NewTaskUISlider
        {
            taskImage = Put(node, "icon", 96, 98, 156, 156).Add(new Image { KeepsAspect = true }),
            headerText = AddText(node, "header", 342, 162, 330, 40, 32, Looks.Accent),
            taskText = AddText(node, "task", 342, 105, 330, 84, 34, Looks.OnCream),
            taskCostText = AddText(node, "cost", 368, 38, 80, 48, 38, Looks.OnCream),
        });
        Put(node, "star", 316, 38, 52, 52).Add(new Image(Art.Find("currency/star")));
        banner.taskImage.Node.Add(new ObjectScaleRotate { AutoStartDelay = 0.4f });
        // The button is on the note itself, not on one of its pieces.
        node.Add(new Button()).Clicked += TaskPopup.Enqueue;
        return banner;
    }

    private static UiNode Put(UiNode parent, string name, float x, float y, float width, float height)
    {
        var node = new UiNode(name, parent) { Size = new(width, height) };
        node.AnchorTo(0, 0).AnchoredPosition = new(x, y);
        return node;
    }

    /// <summary>
    /// Long texts may shrink to 60 percent: a task written at 34 goes down to 20.4 at the least.
    /// </summary>
    private static Label AddText(UiNode parent, string name, float x, float y, float width, float height, float size, Color color) =>
        Put(parent, name, x, y, width, height).Add(new Label { Style = new() { Size = size, Color = color, LineHeight = 1.15f }, SmallestSize = size * 0.6f });
}
