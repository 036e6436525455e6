/*
 * Builds the stage on which the box is opened: lights, sparks, the box with its two pictures, the
 * place for its contents and the hint. Pictures and hint text stay empty here and are filled in
 * OnBeforeOpen. The clips that move these parts are made last and handed to the animator, which
 * goes from landing to resting and waits there for the tap.
 */
namespace Pelorin.UI.Popups;

public sealed partial class LootboxPopup
{
    private static readonly Vector2 BoxSize = new(620);

    private AnimationMachine boxAnimator = null!;
    private Button boxButton = null!;
    private Image closedGift = null!;
    private Image openedGift = null!;
    private Label hintText = null!;
    private UiNode contents = null!;
    private ParticleSystem startParticles = null!;
    private ParticleSystem openParticlesInward = null!;
    private Confetti openParticlesOut = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        frame.RemovePanel();
        var stage = new UiNode("stage", frame.Card) { Size = new(800, 1300) };
        var rays = SunRays.Build(stage, 2300);
        var glow = BuildLight(stage, 1400);
        startParticles = BuildSparks(stage, inwards: false);

        // The pivot lies near the foot of the box, about 50 of its 620 units up, so squashing and
        // shaking happen around the spot where it stands.
        var box = new UiNode("box", stage) { Size = BoxSize, Pivot = new(0.5f, 0.08f), AnchoredPosition = new(0, -420) };
        closedGift = new UiNode("closed", box).Stretch().Add(new Image());
        openedGift = new UiNode("opened", box).Stretch().Add(new Image());
        boxButton = box.Add(new Button { Graphic = closedGift });
        // A tap on the box takes the same way as any wish to close: OnClickClose sets the trigger,
        // and only the first time.
        boxButton.Clicked += OnClickClose;
        PLButton.AddTo(boxButton, isMainChoice: true);

        openParticlesInward = BuildSparks(stage, inwards: true);
        openParticlesOut = Confetti.Build(new UiNode("confetti", stage) { Size = Vector2.Zero, AnchoredPosition = new(0, -100) });
        contents = new UiNode("contents", stage) { Size = Vector2.Zero, AnchoredPosition = Vector2.Zero };
        var flash = BuildLight(stage, 2600);
        hintText = new UiNode("hint", stage) { Size = new(800, 100), AnchoredPosition = new(0, -560) }.Add(new Label
        {
            Style = new() { Size = 66, BottomColor = Color.FromHex("#FFF3D2"), Outline = Looks.OutlineOf(ButtonColor.Honey) },
            SmallestSize = 40,
        });

        // This has to come after the parts above, for the clips take hold of closedGift, hintText
        // and both spark systems while they are being built.
        boxAnimator = stage.Add(new AnimationMachine { BlendSeconds = 0.15f })
            .AddState("Land", Land(box, rays, glow, flash), then: "Rest")
            .AddState("Rest", Rest(box, flash))
            .AddState(OpenTrigger, Open(box, glow, flash)).OnTrigger();
    }

    private static UiNode BuildLight(Node stage, float size)
    {
        var light = new UiNode("light", stage) { Size = new(size), AnchoredPosition = new(0, -120) };
        light.Add(new Image(Art.Find("light/glow")) { Color = Color.FromHex("#FFEBA6") });
        return light;
    }

    private static ParticleSystem BuildSparks(Node stage, bool inwards)
    {
        var node = new UiNode("sparks", stage) { Size = Vector2.Zero, AnchoredPosition = new(0, -120) };
        // Neither kind starts by itself; the clips play them. Those going inwards run once for the
        // 1.25 seconds of the charge, about 87 sparks. At 6 to 9 units a second for 0.5 to 0.7
        // seconds they travel 3 to 6.3 units, less than the radius of 7, and so don't shoot out
        // past the middle on the other side.
        return node.Add(new ParticleSystem
        {
            Sprites = Art.FindEffects("twinkle", "star"),
            PlaysWhenActivated = false,
            Loops = !inwards,
            Duration = OpenSeconds,
            RatePerSecond = inwards ? 70 : 14,
            Shape = EmissionShape.Circle(inwards ? 7 : 4.2f),
            Speed = inwards ? new(-9, -6) : new(0.2f, 0.8f),
            Lifetime = inwards ? new(0.5f, 0.7f) : new(0.7f, 1.4f),
            Size = new(0.2f, 0.55f),
            Spin = new(-120, 120),
            Growth = inwards ? (1.2f, 0.2f) : (0, 1),
            StartColor = ParticleColor.Between(Color.White, Color.FromHex("#FFD84A")),
            ColorOverLife = new Gradient(Color.White, Color.White).WithAlpha((0, 0), (0.3f, 1), (0.7f, 1), (1, 0)),
        });
    }
}
