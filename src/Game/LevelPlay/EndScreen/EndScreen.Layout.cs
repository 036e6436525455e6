/*
 * Builds the node tree of the end screen and stores the parts that the rest of the class works
 * with. Build makes an inactive root with two canvases, one for the background and one for four
 * parts, and only then fills the parts, since BuildTop, BuildDog and BuildCounter each attach to
 * parts already stored in fields. The tap area at the back and the continue button both lead to
 * OnTapped.
 */
namespace Pelorin.BubbleMinigame;

internal sealed partial class EndScreen
{
    /// <summary>
    /// Both canvases share one layer, so these orders alone decide what lies in front. Whatever
    /// should appear between them needs an order from 13 to 19.
    /// </summary>
    private const int BehindFireworks = 12;
    private const int BeforeFireworks = 20;
    private const float DogScale = 0.9f;

    private UiNode curtain = null!;
    private UiNode rays = null!;
    private UiNode top = null!;
    private UiNode upper = null!;
    private UiNode podium = null!;
    private UiNode lower = null!;
    private UiNode header = null!;
    private UiNode ribbon = null!;
    private UiNode star = null!;
    private UiNode stage = null!;
    private UiNode counter = null!;
    private UiNode continueSign = null!;
    private UiNode coin = null!;
    private Dog dog = null!;
    private CoinPile pile = null!;
    private Label coinText = null!;
    private Label bonusCoinText = null!;
    private EndScreenTextEffectAnimationController statistics = null!;
    private UiNode coins = null!;
    private UiNode stars = null!;
    private ParticleSystem starExplosion = null!;
    private ParticleSystem coinSparks = null!;

    /// <summary>
    /// The coins field holds the icon, and the component sits on the pill around it. This works
    /// only while the icon is a direct child of that pill.
    /// </summary>
    private BasicPlayerCurrencyUI CoinCounter => coins.Parent!.Get<BasicPlayerCurrencyUI>()!;

    public static EndScreen Build()
    {
        // Stays inactive while it is built, and is handed to the caller that way.
        var root = new Node("screen") { Active = false };
        var screen = root.Add<EndScreen>();
        screen.BuildBackground(BuildCanvas(root, BehindFireworks));
        var canvas = BuildCanvas(root, BeforeFireworks);
        screen.upper = BuildPart(canvas, "upper part", new(560, -370, 1.3f));
        screen.top = BuildPart(canvas, "top", new(560, -190, 1.2f));
        screen.podium = BuildPart(canvas, "podium", new(-770, -110, 1.75f));
        screen.lower = BuildPart(canvas, "lower part", new(560, 385, 1.3f));
        screen.BuildTop();
        screen.BuildDog();
        screen.BuildCounter();
        return screen;
    }

    private static UiNode BuildCanvas(Node root, int order)
    {
        var canvas = new UiNode("canvas", root);
        canvas.Add(new ScreenCanvas { Layer = Layer.SecondUI, Order = order });
        return canvas;
    }

    /// <summary>In a narrow window they are one column. In a wide one the dog celebrates beside what was won.</summary>
    private static UiNode BuildPart(UiNode canvas, string name, WidePlace place)
    {
        var part = new UiNode(name, canvas) { Size = Screen.SmallestSize };
        part.Add(place);
        return part;
    }

    /// <summary>A warm light from the star, and the evening below it.</summary>
    private void BuildBackground(UiNode canvas)
    {
        // Holds the dusk and the light but not the tap area, so moving or hiding the curtain
        // leaves the tap area as it is.
        curtain = new UiNode("curtain", canvas).Stretch();
        new UiNode("dusk", curtain).Stretch().Add(new Image(Art.Find("win/dusk")));
        var light = new UiNode("light", curtain) { AnchoredPosition = new(0, 440) };
        light.Add(new WidePlace(560, 190, 1.1f));
        rays = new UiNode("rays", light) { Size = new(2800) };
        rays.Add(new Image(Art.Find("light/rays")) { Color = Color.FromHex("#FFF8D8D0") });
        new UiNode("glow", light) { Size = new(1700) }
            .Add(new Image(Art.Find("light/glow")) { Color = Color.FromHex("#FFF8D0") });

        // Stretched over the whole canvas, so the player need not hit the continue button to go
        // on.
        var tapArea = new UiNode("tap area", canvas).Stretch();
        tapArea.Add(new Button()).Clicked += OnTapped;
    }

    private void BuildTop()
    {
        star = LevelLook.Place(upper, "star", 540, 530, 350, 350);
        // Three times the usual reach: the flash is 7.2 in size, the ring 12.6, and the small
        // stars fly at 9 to 27. It stays still until it is played.
        starExplosion = ImpactEffect.Build(star, reach: 3);
        star.Add(new Image(Art.Find("win/star")));

        var sign = LevelLook.PlaceImage(upper, "interface/ribbons/arched-coral", 540, 236, 1010, 298);
        // Kept as a node, with the text as its child, so that picture and words move and scale as
        // one.
        ribbon = (UiNode)sign.Node;
        new UiNode("text", ribbon) { Size = new(720, 130), AnchoredPosition = new(0, 20) }.Add(new Label
        {
            Text = LocaUtilities.GetTranslation("endscreentext_content"),
            Style = new() { Size = 104, BottomColor = Color.FromHex("#FFEBC2"), Outline = Looks.OutlineOf(ButtonColor.Coral) },
            SmallestSize = 50,
            Bend = 26,
        });

        // Anchor and pivot are both at the upper edge, so the header hangs down from the top of
        // its part whatever that part's height.
        header = new UiNode("header", top).AnchorTo(0.5f, 1);
        header.Size = new(1080, 150);
        header.Pivot = new(0.5f, 1);
        coins = BuildCurrency(CurrencyType.Coins, -370);
        stars = BuildCurrency(CurrencyType.Stars, 370);
    }

    /// <summary>Answers the picture that coins or stars fly to.</summary>
    private UiNode BuildCurrency(CurrencyType type, float x)
    {
        var pill = BasicPlayerCurrencyUI.Build(header, type);
        pill.AnchoredPosition = new(x, 0);
        // Relies on the pill having a child with exactly this name. The result is stored as the
        // target for coins or stars, and CoinCounter finds its way back from it.
        var icon = (UiNode)pill.FindChild("icon")!;
        Sparkles.Build(icon, 12, 0.8f);
        return icon;
    }

    private void BuildDog()
    {
        stage = LevelLook.Place(podium, "stage", 540, 1085, 680, 700);
        Dog.BuildShadow(stage, new(700, 90), -290);
        dog = Dog.Build(stage, DogScale, raisesArms: true);
        dog.UsualMood = DogMood.Cheering;
        // Shows nothing yet: its shadow is disabled and its coins are made only when GrowTo is
        // called.
        pile = new(stage, 716, 588);
    }

    private void BuildCounter()
    {
        // Parent of the inset, the coin, both texts and the statistics, so the whole counter can
        // be animated through this one node.
        counter = (UiNode)LevelLook.PlaceImage(lower, "interface/panels/bar", 540, 1500, 780, 216).Node;
        LevelLook.PlaceImage(counter, "interface/panels/inset", 390, 108, 696, 140);
        coin = (UiNode)LevelLook.PlaceImage(counter, "currency/coin", 238, 108, 132, 132).Node;
        coinSparks = Sparkles.Build(coin, 24, 1.6f);
        // Has a fixed box and does not wrap, so SmallestSize leaves a long amount room to shrink
        // from 112 down to 60.
        coinText = LevelLook.Place(counter, "coins", 500, 108, 380, 140).Add(new Label
        {
            Style = new()
            {
                Size = 112,
                Color = Color.FromHex("#FFFBD0"),
                BottomColor = Color.FromHex("#FFC72E"),
                Outline = Looks.OutlineOf(ButtonColor.Honey),
                OutlineWidth = 0.13f,
            },
            Alignment = new(0.2f, 0.5f),
            SmallestSize = 60,
            Wraps = false,
        });
        bonusCoinText = LevelLook.PlacePill(counter, 390, 218, 330, 54);
        statistics = new(counter);

        var sign = new Looks(Runtime.Platform.Assets).Button(ButtonColor.Green)
            .Build(lower, "continue", new(560, 172), LocaUtilities.GetTranslation("endscreen_continue"));
        sign.Clicked += OnTapped;
        continueSign = (UiNode)sign.Node;
        // Tied to the bottom edge of the lower part, 130 above it, and not placed by coordinates
        // like the counter.
        continueSign.AnchorTo(0.5f, 0).AnchoredPosition = new(0, 130);
    }
}
