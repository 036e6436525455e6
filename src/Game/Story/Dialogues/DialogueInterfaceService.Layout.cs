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

    private readonly List<Image> blackBars = [];
    private Image glow = null!;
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

    /// <summary>From the middle of the screen, on the left side. The right one is its mirror image.</summary>
    public float XOf(SpeakerPlace place) => place switch
    {
        SpeakerPlace.Single => -240,
        SpeakerPlace.First => -390,
        SpeakerPlace.Second => -130,
        _ => -Runtime.Screen.Size.X / 2 - HalfPortrait,
    };

    private void BuildParts(UiNode canvas)
    {
        glow = new UiNode("glow", canvas) { Size = new(1500, 1250) }.Add(new Image(Art.Find("light/glow")) { Color = Light.WithAlpha(0) });
        var view = new UiNode("view", canvas) { Size = new(8000), Pivot = new(0.5f, 0) };
        view.AnchorTo(0.5f, 0).AnchoredPosition = new(0, WaistHeight);
        view.Add<ClipArea>();
        CharacterParent = new UiNode("characters", view) { Size = Vector2.Zero };
        CharacterParent.AnchorTo(0.5f, 0);
        blackBars.Add(AddBar(canvas, edge: 0));
        blackBars.Add(AddBar(canvas, edge: 1));
        BoxParent = new UiNode("speech", canvas).Stretch();
        BoxParent.Add(new SortingGroup { Order = 3 });
        BoxParent.Add<SafeAreaFitter>();
        blocker = new UiNode("blocker", canvas).Stretch().Add(new TapZone { CatchesTaps = false });
    }

    private static Image AddBar(UiNode canvas, float edge)
    {
        var bar = new UiNode("bar", canvas) { AnchorMin = new(0, edge), AnchorMax = new(1, edge), Pivot = new(0.5f, edge), SizeDelta = new(0, BarHeight) };
        return bar.Add(new Image(Sprite.Solid) { Color = Color.Black.WithAlpha(0) });
    }
}
