/*
 * Describes the particle effects of cutscenes in code and registers each as a template under a key
 * that looks like a prefab path. AddTo goes through the table once and hands the catalogue one
 * function per effect; the node, its particles and its sorting group come into being only when
 * that function runs. The recipes differ in how particles leave: Rising and Cloud emit at a steady
 * rate, Burst and Rocket throw them out at fixed moments.
 */
namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>What cutscenes can let fly, by name. All of them come to an end.</summary>
public static class CutsceneEffects
{
    private const int InFrontOfEverything = 1_000_000;

    /// <summary>They shine through the tint of the night.</summary>
    private const string Fireworks = "fireworks";

    /// <summary>
    /// The values are functions, so each call builds a particle system of its own and no two nodes
    /// share one. The key is also the name that KeyOf puts into the path, so renaming an entry
    /// changes the template key too.
    /// </summary>
    private static readonly Dictionary<string, Func<ParticleSystem>> Effects = new()
    {
        ["hearts"] = () => Rising("#FF6F8B", "#FF9DB0", "heart"),
        ["notes"] = () => Rising("#FFD24A", "#6FD3E8", "star"),
        ["steam"] = () => Cloud("#FFFFFF", seconds: 1.6f, rate: 12, lifetime: new(0.7f, 1.3f), speed: new(0.5f, 1), rises: true),

        // It flies apart, and is gone when something new is to be seen in its place.
        ["dust"] = () => Cloud("#C8B193", seconds: 0.2f, rate: 100, lifetime: new(0.35f, 0.7f), speed: new(2.5f, 6), rises: false),
        ["sparkles"] = () => Burst(26, new(0.8f, 3), gravity: 0, "#FFF6B0", "#FFC62E", "twinkle", "star"),
        ["confetti"] = () => Burst(60, new(4, 9), gravity: 0.9f, "#F2795A", "#38B8AB", "confetti-square", "confetti-strip", "confetti-curl"),
        [Fireworks] = Rocket,
        ["water"] = () => Burst(36, new(2, 5), gravity: 1, "#8FD8F7", "#D9F4FF", "drop"),
        ["feathers"] = () => Burst(16, new(0.8f, 2.6f), gravity: 0.12f, "#FFFFFF", "#F4E7D4", "feather"),
        ["leaves"] = () => Burst(20, new(1, 3), gravity: 0.15f, "#7CC35B", "#E3B445", "leaf"),
        ["paws"] = () => Burst(12, new(1, 3), gravity: 0, "#F2604A", "#FFB26B", "paw"),
    };

    public static IEnumerable<string> Names => Effects.Keys;

    /// <summary>
    /// AddTo registers under exactly this text, so a lookup must build its key here as well. The
    /// name is not checked against the table.
    /// </summary>
    public static string KeyOf(string name) => $"Assets/Art/ParticlePrefabs/CutsceneEffects/{name}.prefab";

    internal static void AddTo(TemplateCatalogue templates)
    {
        foreach (var (name, build) in Effects)
        {
            templates.Add(KeyOf(name), () =>
            {
                var node = new Node(name);
                node.Add(build());
                // Decided by name, because the recipe returns only the particles and knows nothing
                // of layers.
                var layer = name == Fireworks ? Layer.OverworldInterface : Layer.Default;
                node.Add(new SortingGroup { Layer = layer, Order = InFrontOfEverything, IsLifted = true });
                return node;
            });
        }
    }

    /// <summary>
    /// A thin stream: 7 a second for 1.4 seconds makes about 10 particles. The last ones live 1.5
    /// seconds at most, so all is over after about 2.9 seconds.
    /// </summary>
    private static ParticleSystem Rising(string color, string otherColor, string sprite) => new()
    {
        Sprites = Art.FindEffects(sprite),
        Duration = 1.4f,
        RatePerSecond = 7,
        Lifetime = new(0.9f, 1.5f),
        Speed = new(0.8f, 1.6f),
        Size = new(0.35f, 0.7f),
        Shape = EmissionShape.Cone(90, 50, 1),
        Growth = (0.3f, 1),
        StartColor = Between(color, otherColor),
        ColorOverLife = FadingOut,
    };

    /// <summary>
    /// The amount is rate times seconds: steam gives 12 × 1.6, about 19 puffs, and dust 100 × 0.2 =
    /// 20, nearly at once. With rises they leave through a narrow cone, otherwise from a flat round
    /// area.
    /// </summary>
    private static ParticleSystem Cloud(string color, float seconds, float rate, FloatRange lifetime, FloatRange speed, bool rises) => new()
    {
        Sprites = Art.FindEffects("smoke"),
        Duration = seconds,
        RatePerSecond = rate,
        Lifetime = lifetime,
        Speed = speed,
        Size = new(0.7f, 1.4f),
        Angle = new(0, 360),
        Drag = 1.5f,
        Shape = rises ? EmissionShape.Cone(90, 24, 0.5f) : new() { Size = new(2, 1), IsRound = true },
        Growth = (0.5f, 1.5f),
        StartColor = Color.FromHex(color).WithAlpha(0.75f),
        ColorOverLife = FadingOut,
    };

    /// <summary>
    /// All particles come at time 0, so count is the whole amount. Gravity also picks the shape:
    /// above 0.5, as for confetti (0.9) and water (1), they leave through a wide cone, while
    /// lighter things such as leaves (0.15) start spread over a round area. No fading is set here;
    /// the particles shrink to a fifth instead.
    /// </summary>
    private static ParticleSystem Burst(int count, FloatRange speed, float gravity, string color, string otherColor, params string[] sprites) => new()
    {
        Sprites = Art.FindEffects(sprites),
        Duration = 0.4f,
        Burst = new(0, count),
        Lifetime = new(0.7f, 1.5f),
        Speed = speed,
        Size = new(0.25f, 0.6f),
        Angle = new(0, 360),
        Spin = new(-260, 260),
        Drag = 1.6f,
        Gravity = gravity,
        Shape = gravity > 0.5f ? EmissionShape.Cone(90, 110, 0.6f) : new() { Size = new(2, 1.4f), IsRound = true },
        Growth = (1, 0.2f),
        GrowthEase = Ease.InQuad,
        StartColor = Between(color, otherColor),
    };

    /// <summary>
    /// Two bursts, 46 particles at once and 30 more after 0.45 seconds, which lies within the
    /// Duration of 0.8. The last ones are gone after 0.45 + 1.5 = 1.95 seconds at the latest.
    /// </summary>
    private static ParticleSystem Rocket() => new()
    {
        Sprites = Art.FindEffects("spark", "twinkle", "star"),
        Duration = 0.8f,
        Burst = new(0, 46),
        SecondBurst = new(0.45f, 30),
        Lifetime = new(0.8f, 1.5f),
        Speed = new(7, 12),
        Size = new(0.5f, 1.1f),
        Angle = new(0, 90),
        Spin = new(-180, 180),
        Drag = 2.2f,
        Gravity = 0.3f,
        Growth = (1, 0.1f),
        GrowthEase = Ease.InQuad,
        StartColor = Between("#FFE27A", "#FF8FC0"),
        ColorOverLife = FadingOut,
    };

    /// <summary>
    /// Opaque for the first 60 percent of a life, then evenly down to nothing: a particle that
    /// lives 1.5 seconds begins to fade after 0.9.
    /// </summary>
    private static Gradient FadingOut => new Gradient(Color.White, Color.White).WithAlpha((0, 1), (0.6f, 1), (1, 0));

    private static ParticleColor Between(string one, string other) => ParticleColor.Between(Color.FromHex(one), Color.FromHex(other));
}
