/*
 * Builds the nodes of the intro, which the other parts of the class then only paint, fade and
 * switch on or off. The cover lies over the film and carries the button, so taps on pictures and
 * films alike arrive at OnStoryImageClicked. The film can be seen only while the background is off
 * and the cover is transparent or off.
 */
namespace Pelorin.Manager;

public sealed partial class IntroService
{
    private readonly Image background = new(Sprite.Solid);
    private readonly FilmView film = new();
    private readonly Label topText = new();
    private readonly Label bottomText = new();
    private readonly Label skipText = new();
    /// <summary>
    /// Build fills in these three; SetCover already needs the first of them.
    /// </summary>
    private Image cover = null!;
    private UiNode topBox = null!;
    private UiNode bottomBox = null!;

    /// <summary>From back to front: film, black ground, cover, texts. All of it is black until the first scene is there.</summary>
    public static IntroService Build(Node parent)
    {
        var canvas = new UiNode("intro", parent);
        canvas.Add(new ScreenCanvas { Layer = Layer.FadeOverlay, Order = 1 });
        var intro = canvas.Add(new IntroService());
        new UiNode("film", canvas).Stretch().Add(intro.film);
        new UiNode("background", canvas).Stretch().Add(intro.background);
        intro.cover = FullPicture.Build(canvas, "cover", Art.Find("story/intro-1"));
        intro.cover.Node.Add<DoubleClickFilter>();
        intro.cover.Node.Add<Button>().Clicked += intro.OnStoryImageClicked;
        intro.topBox = BuildBox(canvas, "top box", intro.topText, 1);
        intro.bottomBox = BuildBox(canvas, "bottom box", intro.bottomText, 0);
        intro.BuildSkipHint(canvas);
        intro.SetCover(true);
        intro.SetAspectRatioBackground(true);
        return intro;
    }

    private static UiNode BuildBox(Node parent, string name, Label text, float edge)
    {
        var box = new UiNode(name, parent) { Pivot = new(0.5f, edge), Active = false };
        // Pivot and anchor share the edge, so the box lies wholly inside: 1 puts its top 60 below
        // the upper edge, 0 its bottom 60 above the lower one.
        box.AnchorTo(0.5f, edge).AnchoredPosition = new(0, edge == 0 ? 60 : -60);
        box.Add<Subtitle>();
        box.Add(new Image(Art.Find("interface/panels/speech")));
        box.Add(new GroupAlpha { Alpha = 0 });
        text.Style = new() { Size = 46, Weight = FontWeight.Bold, Color = Looks.OnCream };
        new UiNode("text", box).Stretch(60, 40, 60, 40).Add(text);
        GoOnPaw.Build(box).AnchoredPosition = new(-50, 42);
        return box;
    }

    private void BuildSkipHint(Node parent)
    {
        var hint = new UiNode("skip hint", parent) { Size = new(900, 100), Active = false };
        hint.AnchorTo(0.5f, 0).AnchoredPosition = new(0, 130);
        skipText.Style = new() { Size = 48, Outline = Color.FromHex("#2B1524") };
        // Starts invisible, as ShowSkipHint switches the node on first and then fades the text in.
        skipText.Alpha = 0;
        hint.Add(skipText);
    }
}
