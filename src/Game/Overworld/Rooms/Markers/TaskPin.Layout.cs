/*
 * Builds the pin's nodes and paints its cost. Build returns a finished node whose inner face
 * floats, while the outer node keeps its place and takes the taps. Show is called from Setup and
 * writes to the label and sprites that Build handed over.
 */
namespace Pelorin.Overworld;

public sealed partial class TaskPin
{
    private const int InFrontOfEverything = 1_000_000;

    private static readonly Color Unaffordable = Color.FromHex("#D8CDC0");

    private Label costText = null!;
    private SpriteView balloon = null!;
    private SpriteView star = null!;

    public static Node Build(int cutscene)
    {
        var node = new Node("task pin");
        var face = new Node("face", node);
        face.Add(new SortingGroup { Order = InFrontOfEverything });
        var balloon = face.Add(new SpriteView { Sprite = Art.Find("interface/task-pin") });
        var middle = new Node("star", face) { LocalPosition = new(0, 1.04f), LocalScale = new(0.8f) };
        var star = middle.Add(new SpriteView { Sprite = Art.Find("currency/star"), Order = 1 });
        var cost = new Node("cost", middle) { LocalPosition = new(0, -0.04f), LocalScale = new(1.2f) };
        var text = cost.Add(new Label { Order = 2, Style = new() { Size = 52, Outline = Looks.OnCream } });
        node.Add(new SpriteRaycasterTarget(balloon) { ClickPriority = ClickPriorities.Pins });
        // The parts are set in the initializer, before the pin joins the node, so that Setup finds
        // them once the pin is activated.
        node.Add(new TaskPin { Cutscene = cutscene, balloon = balloon, star = star, costText = text });
        // Rises by 0.16 in 0.8 seconds and is back at 0 after 1.6, so the loop has no jump.
        node.Add<AnimationMachine>().AddState(
            "floating", new Clip(1.6f).Loop().OffsetY(face, (0, 0), (0.8f, 0.16f, Ease.InOutSine), (1.6f, 0, Ease.InOutSine)));
        return node;
    }

    private void Show(int cost, bool isAffordable)
    {
        costText.Text = $"{cost}";
        balloon.Color = isAffordable ? Color.White : Unaffordable;
        star.Saturation = isAffordable ? 1 : 0.25f;
    }
}
