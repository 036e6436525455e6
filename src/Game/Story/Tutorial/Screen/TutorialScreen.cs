/*
 * Builds and holds the layers of a lesson: the dark overlay at order 0, the rays at 10, and the
 * foreground with hand and speech box at 100. Build creates all but the box, which is made in the
 * foreground when Box is first read. SetParticles and StopParticles move and switch the rays,
 * while callers use the overlay, hand and box directly.
 */
namespace Pelorin.UI.Tutorial;

/// <summary>What lies over the game during a lesson. The things that the lesson points at are lifted between the rays and the hand.</summary>
internal sealed class TutorialScreen : Component
{
    private const int RaysOrder = 10;
    private const int HandOrder = 100;

    /// <summary>
    /// Kept so that Box can still be built in it after Build has returned.
    /// </summary>
    private UiNode foreground = null!;
    private ParticleSystem rays = null!;
    private Follower raysPlace = null!;

    public TutorialOverlay Overlay { get; private set; } = null!;

    public TutorialHand Hand { get; private set; } = null!;

    /// <summary>Its people are loaded only once somebody speaks.</summary>
    public TutorialBox Box => field ??= TutorialBox.Build(BuildSafeArea(foreground));

    public static TutorialScreen Build(Node parent)
    {
        var root = new Node("tutorial", parent);
        var overlay = TutorialOverlay.Build(AddCanvas(root, "dark", order: 0));
        var rays = new UiNode("rays", AddCanvas(root, "light", RaysOrder)).Add(BuildRays());
        var foreground = AddCanvas(root, "foreground", HandOrder);
        return root.Add(new TutorialScreen
        {
            Overlay = overlay,
            rays = rays,
            raysPlace = rays.Node.Add<Follower>(),
            foreground = foreground,
            Hand = TutorialHand.Build(foreground),
        });
    }

    public void SetParticles(Node target, Vector2 offset)
    {
        // Follow places the rays at once, so they are already on the target when they begin to
        // play.
        raysPlace.Follow(() => TutorialHand.PlaceOf(target) + offset);
        rays.Play();
    }

    public void StopParticles()
    {
        raysPlace.Stop();
        // Clearing removes rays that still have lifetime left, which would otherwise linger where
        // the target was.
        rays.StopAndClear();
    }

    private static UiNode AddCanvas(Node root, string name, int order)
    {
        var canvas = new UiNode(name, root);
        // The canvases share one layer, so their order alone sorts them among themselves.
        canvas.Add(new ScreenCanvas { Layer = Layer.TutorialLayer, Order = order });
        return canvas;
    }

    private static UiNode BuildSafeArea(UiNode canvas)
    {
        var area = new UiNode("safe area", canvas).Stretch();
        area.Add<SafeAreaFitter>();
        return area;
    }

    /// <summary>
    /// Gives a slow glow that stays in place, since speed is 0 and the rays only spin. At 0.8 a
    /// second and 3 seconds of life, about 2.4 are alive on average, besides the burst. Each fades
    /// in over its first 0.9 seconds and out over its last 0.9. Nothing plays until SetParticles
    /// asks for it.
    /// </summary>
    private static ParticleSystem BuildRays() => new()
    {
        Sprites = [Art.Find("light/rays")],
        PlaysWhenActivated = false,
        Loops = true,
        RatePerSecond = 0.8f,
        Burst = new(0, 2),
        Lifetime = 3,
        Speed = 0,
        Size = 6,
        Angle = new(0, 360),
        Spin = new(-25, 25),
        StartColor = Color.FromHex("#FFF2B0"),
        ColorOverLife = new Gradient(Color.White, Color.White).WithAlpha((0, 0), (0.3f, 0.8f), (0.7f, 0.8f), (1, 0)),
    };
}
