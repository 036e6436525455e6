/*
 * Emits the effects of obstacles that are hit, broken, opened or collected. Each method mixes a
 * few shared particle systems and passes place, count and colour with every Emit, so that the same
 * chips can be stone or clay. Sparks, rings, flashes and bubbles are the ones that popping pieces
 * use too. AddDebris has to run first, as it gives the systems declared here their sprites and
 * their place on the node.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>What obstacles are made of.</summary>
internal sealed partial class BoardParticles
{
    private static readonly Color Stone = Color.FromHex("#B9B2C6");
    private static readonly Color Ice = Color.FromHex("#C9F2FF");
    private static readonly Color Clay = Color.FromHex("#E07A52");
    private static readonly Color Gold = Color.FromHex("#FFD24A");
    private static readonly Color Blossom = Color.FromHex("#F08BF0");
    private static readonly Color Ivory = Color.FromHex("#FFF1D0");

    /// <summary>
    /// The four kinds of debris differ in pictures, size and gravity: petals at 0.3 sink slowly
    /// where chips at 2 drop. Explode throws these chips as well, so a change here also alters
    /// blasts.
    /// </summary>
    private readonly ParticleSystem chips = Debris(size: 0.4f, gravity: 2);
    private readonly ParticleSystem links = Debris(size: 0.5f, gravity: 2);
    private readonly ParticleSystem splinters = Debris(size: 0.5f, gravity: 1.6f);
    private readonly ParticleSystem petals = Debris(size: 0.5f, gravity: 0.3f);
    private readonly ParticleSystem clouds = new()
    {
        Lifetime = new(0.4f, 0.7f), Speed = new(0.5f, 1.8f), Size = new(0.5f, 0.9f), Angle = new(0, 360), Spin = new(-60, 60),
        Shape = EmissionShape.Circle(0.3f), Drag = 2.5f, Growth = (0.5f, 1.3f), ColorOverLife = Flash,
    };

    public void BreakStone(Vector2 place, bool isLastHit)
    {
        // An earlier hit gives 5 chips and 2 clouds, the last one 12 and 4.
        chips.Emit(isLastHit ? 12 : 5, place, Stone);
        clouds.Emit(isLastHit ? 4 : 2, place, Stone.WithAlpha(0.7f));
    }

    public void BreakChain(Vector2 place)
    {
        links.Emit(7, place, Color.FromHex("#D6DAE6"));
        sparks.Emit(5, place, Gold);
    }

    public void BreakIce(Vector2 place, bool isLastHit)
    {
        splinters.Emit(isLastHit ? 14 : 6, place, Ice);
        sparks.Emit(isLastHit ? 8 : 4, place, Color.White);
        // The ring is kept for the last hit, which sets it apart from mere cracks.
        if (isLastHit)
        {
            rings.Emit(1, place, Ice);
        }
    }

    public void BreakCrystal(Vector2 place, BubbleColor color)
    {
        splinters.Emit(12, place, BubbleColorHelper.GetColor(color, BubbleColorHelperEnum.ColorBangBrightColor));
        sparks.Emit(10, place, Color.White);
        flashes.Emit(1, place, BubbleColorHelper.GetColor(color, BubbleColorHelperEnum.GlowSpriteColor));
    }

    public void BreakDiamond(Vector2 place)
    {
        // Counts as a last hit on stone, so 12 chips and 4 clouds fly along with the splinters and
        // sparks.
        BreakStone(place, isLastHit: true);
        splinters.Emit(8, place, Color.FromHex("#7DE6F5"));
        sparks.Emit(8, place, Color.White);
    }

    public void BurstSoap(Vector2 place)
    {
        // Far more than a popped piece gives, which is 5 bubbles with a force of at most 1.5.
        bubbles.Emit(16, place, Color.White, force: 1.6f);
        rings.Emit(1, place, Ice);
    }

    public void BreakPot(Vector2 place)
    {
        chips.Emit(10, place, Clay);
        petals.Emit(6, place, Gold);
    }

    public void ScatterPetals(Vector2 place, int count) => petals.Emit(count, place, Blossom);

    public void CollectBone(Vector2 place)
    {
        flashes.Emit(1, place, Ivory);
        rings.Emit(1, place, Ivory);
        sparks.Emit(12, place, Gold);
    }

    public void OpenPadlock(Vector2 place)
    {
        flashes.Emit(1, place, Gold);
        sparks.Emit(12, place, Gold);
    }

    /// <summary>
    /// The size is the upper bound: 0.4 gives pieces from 0.2 to 0.4, which shrink to half of that
    /// during their life. InQuad leaves most of the shrinking to the end.
    /// </summary>
    private static ParticleSystem Debris(float size, float gravity) => new()
    {
        Lifetime = new(0.45f, 0.8f), Speed = new(2.5f, 6), Size = new(size * 0.5f, size), Angle = new(0, 360), Spin = new(-400, 400),
        Shape = EmissionShape.Circle(0.35f), Gravity = gravity, Drag = 1, Growth = (1, 0.5f), GrowthEase = Ease.InQuad, ColorOverLife = Fade,
    };

    /// <summary>
    /// A new kind of debris must be added here too, or it has neither sprites nor a node.
    /// </summary>
    private void AddDebris()
    {
        Add(clouds, "smoke");
        Add(chips, "stone-chip");
        Add(links, "chain-link");
        Add(splinters, "splinter", "shard-3");
        Add(petals, "petal");
    }
}
