/*
 * Builds the loading screen on a canvas of its own: picture, bubbles, title, progress bar, message
 * and two footnotes. The labels exist from construction on, while the bubbles are handed over in
 * Build and the bar is made in BuildProgress, so both are there before Progress or HideScreen
 * needs them.
 */
namespace Pelorin.Manager;

public sealed partial class PLLoadingScreen
{
    private static readonly Color Dark = Color.FromHex("#3A1C44");

    private readonly Label messageText = new();
    private readonly Label supportIdText = new();
    private readonly Label appVersionText = new();
    private Slider progressBar = null!;
    private LoadingScreenAnimator bubbles = null!;

    public static PLLoadingScreen Build(Node parent)
    {
        var canvas = new UiNode("loading screen", parent);
        canvas.Add(new ScreenCanvas { Layer = Layer.LoadingScreen });
        // Takes the taps, so that they don't reach the game behind the screen.
        FullPicture.Build(canvas, "background", Art.Find("loading/screen")).CatchesTaps = true;
        var bubbles = LoadingScreenAnimator.Build(canvas);
        BuildTitle(canvas);
        // The component sits on the canvas itself, so fading its node or switching it off takes
        // everything built here along.
        var screen = canvas.Add(new PLLoadingScreen { bubbles = bubbles });
        screen.BuildProgress(canvas);
        screen.BuildFootnotes(canvas);
        return screen;
    }

    private static void BuildTitle(Node parent)
    {
        var sign = new UiNode("title", parent) { Pivot = new(0.5f, 1) };
        sign.AnchorTo(0.5f, 1).AnchoredPosition = new(0, -70);
        sign.Add(new Image(Art.Find("title/sign"))).TakeNaturalSize();
        var name = new UiNode("name", sign).Stretch(130, 70, 130, 90);
        name.Add(new Label
        {
            Text = Runtime.Platform.Program.Name,
            Style = new() { Size = 150, BottomColor = Color.FromHex("#FFF0B8"), Outline = Color.FromHex("#0A474B") },
            SmallestSize = 80,
        });
        name.Add(new TextMove
        {
            AutoStartDelay = 0.3f,
            IsLooping = true,
            DelayBetweenLoops = 0.8f,
            DelayBetweenLetters = 0.07f,
            Offset = new(0, 22),
            InTransition = new(0.18f),
            OutTransition = new(0.35f, Ease.OutBounce),
        });
    }

    private void BuildProgress(Node parent)
    {
        progressBar = new Looks(Runtime.Platform.Assets).Slider.Build(parent, "progress", 760);
        // The bar only shows what Progress sets: the player can't drag it, and its handle is
        // hidden.
        progressBar.Interactable = false;
        progressBar.Handle!.Active = false;
        ((UiNode)progressBar.Node).AnchorTo(0.5f, 0).AnchoredPosition = new(0, 218);

        var message = new UiNode("message", parent) { Size = new(1000, 80) };
        message.AnchorTo(0.5f, 0).AnchoredPosition = new(0, 138);
        messageText.Style = new() { Size = 50, Outline = Dark };
        message.Add(messageText);
    }

    private void BuildFootnotes(Node parent)
    {
        AddFootnote(parent, "support id", supportIdText, 0);
        AddFootnote(parent, "version", appVersionText, 1);
    }

    /// <summary>
    /// The side is 0 for left and 1 for right, and serves as pivot, anchor and text alignment
    /// alike. Only the margin needs a case: 36 on the left and -36 on the right both lead inwards.
    /// </summary>
    private static void AddFootnote(Node parent, string name, Label label, float side)
    {
        var node = new UiNode(name, parent) { Size = new(500, 60), Pivot = new(side, 0) };
        node.AnchorTo(side, 0).AnchoredPosition = new(side == 0 ? 36 : -36, 24);
        label.Style = new() { Size = 32, Weight = FontWeight.Bold, Outline = Dark, OutlineWidth = 0.2f };
        label.Alignment = new(side, 0.5f);
        node.Add(label);
    }
}
