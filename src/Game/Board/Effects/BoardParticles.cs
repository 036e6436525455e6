/*
 * Shows bursts through a fixed set of particle systems that all sit on the node of one component.
 * An effect creates nothing: its method picks counts, tints and forces and calls Emit on the
 * systems it needs, several of which serve many effects. Created passes each system to Add, which
 * must happen before the first effect, since the systems have no sprites until then.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>
/// All that flies when something bursts. There is one system for each kind of particle, whatever it comes from, so that
/// a large group costs no more nodes than a single piece.
/// </summary>
internal sealed partial class BoardParticles : Component
{
    /// <summary>
    /// Groups of this size or more get the strongest pop; beyond it nothing grows further.
    /// </summary>
    private const int FullGroup = 20;

    /// <summary>
    /// Both gradients are white and shape only the opacity, leaving the tint to Emit. Fade stays
    /// full for 60 percent of a life, while Flash starts to go at once.
    /// </summary>
    private static readonly ParticleColor Fade = new Gradient(Color.White, Color.White).WithAlpha((0, 1), (0.6f, 1), (1, 0));
    private static readonly ParticleColor Flash = new Gradient(Color.White, Color.White).WithAlpha((0, 0.9f), (1, 0));

    /// <summary>Lights up where something bursts.</summary>
    private readonly ParticleSystem flashes = new()
    {
        Lifetime = 0.2f, Speed = 0, Size = 2.3f, Growth = (0.7f, 1.1f), ColorOverLife = Flash,
    };

    private readonly ParticleSystem rings = new()
    {
        Lifetime = 0.3f, Speed = 0, Size = 1.75f, Growth = (0.55f, 1), ColorOverLife = Flash,
    };

    /// <summary>What the skin of a piece leaves.</summary>
    private readonly ParticleSystem shards = new()
    {
        Lifetime = new(0.35f, 0.6f), Speed = new(3, 6.5f), Size = new(0.3f, 0.55f), Angle = new(0, 360), Spin = new(-500, 500),
        Shape = EmissionShape.Circle(0.4f), Gravity = 1.3f, Drag = 1.5f, Growth = (1, 0.3f), ColorOverLife = Fade,
    };

    /// <summary>
    /// Gravity is negative, so bubbles drift the opposite way from the shards.
    /// </summary>
    private readonly ParticleSystem bubbles = new()
    {
        Lifetime = new(0.45f, 0.9f), Speed = new(0.6f, 2.6f), Size = new(0.12f, 0.3f),
        Shape = EmissionShape.Circle(0.45f), Gravity = -0.25f, Drag = 2, Growth = (0.5f, 1.1f), ColorOverLife = Fade,
    };

    /// <summary>
    /// Sparks have no gradient for their opacity; they vanish by shrinking to 0.
    /// </summary>
    private readonly ParticleSystem sparks = new()
    {
        Lifetime = new(0.25f, 0.55f), Speed = new(2, 7), Size = new(0.25f, 0.6f), Angle = new(0, 90), Spin = new(-200, 200),
        Shape = EmissionShape.Circle(0.3f), Drag = 3.5f, Growth = (1, 0), GrowthEase = Ease.InQuad,
    };

    /// <summary>
    /// Fades in as well as out, with the full light at 40 percent of its life.
    /// </summary>
    private readonly ParticleSystem glints = new()
    {
        Lifetime = new(0.5f, 0.8f), Speed = 0, Size = new(0.5f, 0.8f), Angle = new(0, 45), Spin = new(-60, 60),
        Shape = EmissionShape.Circle(0.15f), Growth = (0.3f, 1),
        ColorOverLife = new Gradient(Color.White, Color.White).WithAlpha((0, 0), (0.4f, 1), (1, 0)),
    };

    /// <summary>A piece of a group bursts. The larger the group, the wilder.</summary>
    public void Pop(Vector2 place, BubbleColor color, int groupSize)
    {
        // The cast keeps the fraction, as whole numbers would give 0 for groups below 20. A group
        // of 5 has a strength of 0.25, hence a force of 1.125 and 3 + 1 sparks; from 20 on it is
        // 1.5 and 8 sparks.
        var strength = Math.Min(1, groupSize / (float)FullGroup);
        var force = 1 + 0.5f * strength;
        var glow = BubbleColorHelper.GetColor(color, BubbleColorHelperEnum.GlowSpriteColor);
        flashes.Emit(1, place, glow);
        rings.Emit(1, place, glow);
        shards.Emit(8, place, BubbleColorHelper.GetColor(color, BubbleColorHelperEnum.ColorBombSpriteColor), force);
        bubbles.Emit(5, place, glow, force);
        sparks.Emit(3 + (int)(5 * strength), place, glow, force);
    }

    /// <summary>A gleam on something that shines.</summary>
    public void Glint(Vector2 place) => glints.Emit(1, place, Color.White);

    protected override void Created()
    {
        AddDebris();
        AddPowerups();
        Add(flashes, "soft-dot");
        Add(rings, "ring");
        Add(bubbles, "bubble");
        Add(shards, "shard-1", "shard-2", "shard-3");
        Add(sparks, "spark", "twinkle");
        Add(glints, "twinkle");
    }

    private void Add(ParticleSystem system, params ReadOnlySpan<string> pictures)
    {
        system.Sprites = Art.FindEffects(pictures);
        // Set before the system joins the node, so that it does not start by itself and particles
        // come only from Emit.
        system.PlaysWhenActivated = false;
        system.Order = BoardOrder.Effects;
        Node.Add(system);
    }
}
