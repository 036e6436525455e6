/*
 * Lays out the loading screen in code: a full background, the title, a dog that wags its tail, a
 * progress bar with a message below it, and two footnotes in the bottom corners. Build is the way
 * in; it makes the canvas and the fixed pictures first, then adds the screen component, whose own
 * methods create the bar and place the labels that the component keeps.
 */
using Vostrel.Engine.Animations;
using Vostrel.Engine.Assets;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Interface;
using Vostrel.Engine.Text;

namespace Pelorin.Manager;

public sealed partial class PLLoadingScreen
{
    private static readonly Color Dark = Color.FromHex("#3A1C44");

    private readonly Label messageText = new();
    private readonly Label supportIdText = new();
    private readonly Label appVersionText = new();
    /// <summary>
    /// Null until BuildProgress has run; Build calls that before it hands out the screen.
    /// </summary>
    private Slider progressBar = null!;

    private static AssetLibrary Assets => Runtime.Platform.Assets;

    public static PLLoadingScreen Build(Node parent)
    {
        var canvas = new UiNode("loading screen", parent);
        canvas.Add(new ScreenCanvas { Layer = Layer.LoadingScreen });
        // The background takes the taps, so that they don't reach what lies behind the loading
        // screen.
        FullPicture.Build(canvas, "background", Assets.Get<Sprite>("level/backgrounds/garden")).CatchesTaps = true;
        BuildTitle(canvas);
        BuildDog(canvas);
        // From here on an instance is needed, because the next two steps fill its fields; the
        // title and the dog keep nothing.
        var screen = canvas.Add(new PLLoadingScreen());
        screen.BuildProgress(canvas);
        screen.BuildFootnotes(canvas);
        return screen;
    }

    private static void BuildTitle(Node parent)
    {
        var title = new UiNode("title", parent) { Size = new(1000, 260) };
        title.AnchorTo(0.5f, 1).AnchoredPosition = new(0, -330);
        title.Add(new Label
        {
            Text = "Pelorin",
            Style = new() { Size = 210, BottomColor = Color.FromHex("#FFE9A8"), Outline = Color.FromHex("#650F1C"), OutlineWidth = 0.14f },
        });
    }

    /// <summary>It wags its tail while the player waits.</summary>
    private static void BuildDog(Node parent)
    {
        var dog = Puppet.Build(
            Assets, parent, "dog",
            "shadow", "tail", "body", "foot-left", "foot-right", "arm-down-left", "arm-down-right", "collar", "head", "eyes-open",
            "muzzle-smile", "ear-left", "ear-right");
        dog.AnchoredPosition = new(0, 40);
        if (dog.FindChild("tail") is { } tail)
        {
            // The last angle equals the first, -8 degrees, so the loop closes without a jump,
            // twice a second.
            var wagging = new Clip(0.5f).Loop().Rotation(tail, (0, -8), (0.25f, 14), (0.5f, -8));
            dog.Add<AnimationMachine>().AddState("wagging", wagging);
        }
    }

    private void BuildProgress(Node parent)
    {
        progressBar = new Looks(Assets).Slider.Build(parent, "progress", 760);
        // The slider only shows progress: it takes no input, and its handle is hidden.
        progressBar.Interactable = false;
        progressBar.Handle!.Active = false;
        ((UiNode)progressBar.Node).AnchorTo(0.5f, 0).AnchoredPosition = new(0, 420);

        var message = new UiNode("message", parent) { Size = new(960, 130) };
        message.AnchorTo(0.5f, 0).AnchoredPosition = new(0, 310);
        messageText.Style = new() { Size = 50, Outline = Dark };
        message.Add(messageText);
    }

    private void BuildFootnotes(Node parent)
    {
        AddFootnote(parent, "support id", supportIdText, 0);
        AddFootnote(parent, "version", appVersionText, 1);
    }

    /// <summary>
    /// One number, 0 for left or 1 for right, sets pivot, anchor and text alignment alike. The
    /// margin changes its sign with it, so 36 units always point inward from the edge.
    /// </summary>
    private static void AddFootnote(Node parent, string name, Label label, float side)
    {
        var node = new UiNode(name, parent) { Size = new(500, 60), Pivot = new(side, 0) };
        node.AnchorTo(side, 0).AnchoredPosition = new(side == 0 ? 36 : -36, 24);
        label.Style = new() { Size = 30, Weight = FontWeight.Bold, Outline = Dark, OutlineWidth = 0.2f };
        label.Alignment = new(side, 0.5f);
        node.Add(label);
    }
}
