namespace Pelorin.Overworld.Dialogues.UInterface;

public sealed partial class DialogueInterfaceService
{
    private const float BarHeight = 168;

    /// <summary>Makes faces stand out.</summary>
    private static readonly Color Light = Color.FromHex("#FFE9B8").WithAlpha(0.4f);

    /// <summary>Above the lower edge of the screen, behind the speech box. Portraits end there, or broad ones would stick out beside it.</summary>
    private const float WaistHeight = 480;

    /// <summary>Of a portrait with hair and elbows.</summary>
    private const float HalfPortrait = 380;

    /// <summary>Above the lower edge of the screen. What grows in a wide window does so from here.</summary>
    private const float BoxBottom = 212;

    private static readonly Vector2 BoxSize = new(1008, 290);

    private readonly List<Image> blackBars = [];
    private Image glow = null!;
    private UiNode view = null!;
    private TapZone blocker = null!;

    public UiNode CharacterParent { get; private set; } = null!;

    public UiNode BoxParent { get; private set; } = null!;

    public static Node Build()
    {
        var canvas = new UiNode("dialogues");
        canvas.Add(new ScreenCanvas { Layer = Layer.OverworldInterface, Order = 1 });
        var dimming = new UiNode("dimming", canvas).Stretch();
        dimming.Add(new BlackScreenService { OwnImage = dimming.Add(new Image(Sprite.Solid)) });
        canvas.Add(new DialogueInterfaceService()).BuildParts(canvas);
        return canvas;
    }

    private static float Scale => 1 + 0.2f * Breadth.OfWindow;

    /// <summary>How much further apart the speakers stand, so that the player sees between them what they talk about.</summary>
    private static float Distance => Math.Clamp(0.12f * (Runtime.Screen.Size.X - Screen.SmallestSize.Y), 0, 270);

    /// <summary>From the middle of the screen, on the left side. The right one is its mirror image.</summary>
    public float XOf(SpeakerPlace place) => place switch
    {
        SpeakerPlace.Single => -240 - Distance,
        SpeakerPlace.First => -390 - Distance,
        SpeakerPlace.Second => -130 - Distance,
        _ => -Runtime.Screen.Size.X / 2 - HalfPortrait,
    };

    private void BuildParts(UiNode canvas)
    {
        glow = new UiNode("glow", canvas) { Size = new(1500, 1250) }.Add(new Image(Art.Find("light/glow")) { Color = Light.WithAlpha(0) });
        view = new UiNode("view", canvas) { Size = new(8000), Pivot = new(0.5f, 0) }.AnchorTo(0.5f, 0);
        view.Add<ClipArea>();
        CharacterParent = new UiNode("characters", view) { Size = Vector2.Zero };
        CharacterParent.AnchorTo(0.5f, 0);
        blackBars.Add(AddBar(canvas, edge: 0));
        blackBars.Add(AddBar(canvas, edge: 1));
        var speech = new UiNode("speech", canvas).Stretch();
        speech.Add(new SortingGroup { Order = 3 });
        speech.Add<SafeAreaFitter>();
        BoxParent = new UiNode("place", speech) { Pivot = new(0.5f, 0) }.AnchorTo(0.5f, 0);
        BoxParent.AnchoredPosition = new(0, BoxBottom);
        blocker = new UiNode("blocker", canvas).Stretch().Add(new TapZone { CatchesTaps = false });
        Fit();
    }

    private void Fit()
    {
        view.AnchoredPosition = new(0, BoxBottom + (WaistHeight - BoxBottom) * Scale);
        BoxParent.Size = BoxSize + new Vector2(2 * Distance, 0);
        BoxParent.LocalScale = view.LocalScale = new(Scale);
        glow.Node.LocalScale = new(Scale * BoxParent.Width / BoxSize.X, Scale);
    }

    private static Image AddBar(UiNode canvas, float edge)
    {
        var bar = new UiNode("bar", canvas) { AnchorMin = new(0, edge), AnchorMax = new(1, edge), Pivot = new(0.5f, edge), SizeDelta = new(0, BarHeight) };
        return bar.Add(new Image(Sprite.Solid) { Color = Color.Black.WithAlpha(0) });
    }
}
