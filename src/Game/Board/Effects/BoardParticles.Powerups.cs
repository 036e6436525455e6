/*
 * Emits blasts, splashes of paint, flashes and streaks of light for powerups. The public methods
 * combine the systems declared here with shared ones such as sparks, clouds and chips; a blast
 * grows with its reach, while coloured effects take their tints from BubbleColorHelper. Glare and
 * Aim adjust their system right before they emit, because one system serves different sizes and
 * directions. AddPowerups has to run before any of this can show.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>Blasts, splashes and the light of powerups.</summary>
internal sealed partial class BoardParticles
{
    /// <summary>
    /// Both the life of a streak and the divisor in Aim. The two must agree, or streaks end before
    /// or beyond their target.
    /// </summary>
    private const float StreakSeconds = 0.4f;
    private const float SurgeSeconds = 1;

    private static readonly Color Fire = Color.FromHex("#FFB52E");
    private static readonly Color Smoke = Color.FromHex("#F3E3D6");
    private static readonly Color Casing = Color.FromHex("#E8402E");

    /// <summary>
    /// Stands still and only grows, from 0.15 of its size, about 1, to the full 6.5.
    /// </summary>
    private readonly ParticleSystem waves = new()
    {
        Lifetime = 0.4f, Speed = 0, Size = 6.5f, Growth = (0.15f, 1), ColorOverLife = Flash,
    };

    /// <summary>Fills all that a blast reaches, for a blink.</summary>
    private readonly ParticleSystem glares = new()
    {
        Lifetime = 0.14f, Speed = 0, Growth = (0.8f, 1.1f), ColorOverLife = Flash,
    };

    /// <summary>
    /// Linear growth keeps the ring rolling at an even pace: after half a second it is about 13 in
    /// size, half of the full 26, and its opacity is down to 0.8.
    /// </summary>
    private readonly ParticleSystem surges = new()
    {
        Lifetime = SurgeSeconds, Speed = 0, Size = 26, Growth = (0.02f, 1), GrowthEase = Ease.Linear,
        ColorOverLife = new Gradient(Color.White, Color.White).WithAlpha((0, 1), (0.5f, 0.8f), (1, 0)),
    };

    private readonly ParticleSystem stars = new()
    {
        Lifetime = 0.22f, Speed = 0, Size = 3.6f, Angle = new(0, 360), Growth = (0.4f, 1), ColorOverLife = Fade,
    };

    private readonly ParticleSystem drops = new()
    {
        Lifetime = new(0.4f, 0.75f), Speed = new(4, 10), Size = new(0.2f, 0.45f), Angle = new(0, 360), Spin = new(-120, 120),
        Shape = EmissionShape.Circle(0.4f), Gravity = 0.8f, Drag = 2.5f, Growth = (1, 0.2f), ColorOverLife = Fade,
    };

    private readonly ParticleSystem splashes = new()
    {
        Lifetime = new(0.22f, 0.35f), Speed = new(0, 1), Size = new(0.6f, 1.1f), Angle = new(0, 360),
        Shape = EmissionShape.Circle(0.3f), Growth = (0.5f, 1.1f), ColorOverLife = Flash,
    };

    /// <summary>
    /// With a speed of 1, the force that Aim passes is the speed itself. Drag would make streaks
    /// stop short.
    /// </summary>
    private readonly ParticleSystem streaks = new()
    {
        Lifetime = StreakSeconds, Speed = 1, Size = 0.9f, Growth = (0.4f, 1), ColorOverLife = Fade,
    };

    /// <param name="reach">The rings of pieces that it takes along.</param>
    public void Explode(Vector2 place, int reach)
    {
        // Most counts grow with the reach. A reach of 1 gives 9 clouds, 8 chips and 18 sparks at a
        // force of 1.8; a reach of 2 gives 18, 16 and 36 at 2.3. The force of the chips stays at
        // 1.5.
        Glare(place, Color.FromHex("#FFF0B8"), reach);
        waves.Emit(reach, place, Color.FromHex("#FFE2A0"));
        clouds.Emit(9 * reach, place, Smoke.WithAlpha(0.6f), force: 3 * reach);
        stars.Emit(reach, place, Fire);
        flashes.Emit(2, place, Color.White);
        chips.Emit(8 * reach, place, Casing, force: 1.5f);
        sparks.Emit(18 * reach, place, Fire, force: 1.3f + 0.5f * reach);
    }

    public void Splash(Vector2 place, BubbleColor color)
    {
        // Splashes and drops take the strong tint of the paint, the glare and the wave the lighter
        // one of its glow.
        var paint = BubbleColorHelper.GetColor(color, BubbleColorHelperEnum.ColorBombSpriteColor);
        Glare(place, BubbleColorHelper.GetColor(color, BubbleColorHelperEnum.GlowSpriteColor), reach: 1);
        waves.Emit(1, place, BubbleColorHelper.GetColor(color, BubbleColorHelperEnum.GlowSpriteColor));
        splashes.Emit(4, place, paint);
        drops.Emit(26, place, paint);
        sparks.Emit(8, place, Color.White, force: 1.4f);
    }

    /// <summary>A single piece takes on a colour.</summary>
    public void Paint(Vector2 place, BubbleColor color)
    {
        var paint = BubbleColorHelper.GetColor(color, BubbleColorHelperEnum.ColorBombSpriteColor);
        splashes.Emit(1, place, paint);
        // A small version of Splash: 4 drops at half force instead of 26, and no glare or wave.
        drops.Emit(4, place, paint, force: 0.5f);
    }

    /// <summary>The flash at the heart of a colour bang.</summary>
    public void Shine(Vector2 place, BubbleColor color) =>
        Shine(place, BubbleColorHelper.GetColor(color, BubbleColorHelperEnum.ColorBangBrightColor));

    public void Shine(Vector2 place, Color light)
    {
        // A reach of 2 makes the glare 9 in size, as large as that of a blast with the same reach.
        Glare(place, light, reach: 2);
        waves.Emit(1, place, light);
        stars.Emit(1, place, Color.White);
        flashes.Emit(2, place, Color.White);
        sparks.Emit(24, place, light, force: 2);
    }

    /// <summary>A ring of light that rolls over the whole board, as fast as the wave of a colour bang.</summary>
    public void Surge(Vector2 place, Color light) => surges.Emit(1, place, light);

    public void Sparkle(Vector2 place, BubbleColor color)
    {
        var light = LightOf(color);
        rings.Emit(1, place, light);
        flashes.Emit(1, place, light);
        sparks.Emit(10, place, light);
    }

    /// <summary>A fuse that burns down.</summary>
    public void Burn(Vector2 place) => sparks.Emit(14, place, Fire, force: 0.6f);

    /// <summary>A fuse that waits to be used.</summary>
    public void Glow(Vector2 place) => sparks.Emit(1, place, Fire, force: 0.25f);

    /// <summary>Light runs together at a place.</summary>
    public void Gather(Vector2 place, BubbleColor color)
    {
        const int Rays = 10;
        for (var i = 0; i < Rays; i++)
        {
            // Ten starting points lie 36 degrees apart on a circle of 1.3 around the place, the
            // first at an offset of (1.3, 0). Each streak runs inwards at 1.3 / 0.4 = 3.25, so all
            // of them arrive together.
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Rays);
            Aim(place + 1.3f * new Vector2(cosine, sine), place, color);
        }
    }

    /// <summary>A streak of light from one place to another.</summary>
    public void Aim(Vector2 from, Vector2 to, BubbleColor color) => Aim(from, to, LightOf(color));

    public void Aim(Vector2 from, Vector2 to, Color light)
    {
        var way = to - from;
        // The angle turns the picture and the cone sets the flight, so both must follow the way.
        // They are set anew for each streak, as the system is shared. With no spread, the streak
        // flies straight at its target.
        streaks.Angle = MathF.Atan2(way.Y, way.X) * (180 / MathF.PI);
        streaks.Shape = EmissionShape.Cone(streaks.Angle.From, spread: 0);
        // Speed is distance over life: a way of (3, 4) is 5 long, and 5 / 0.4 = 12.5 covers it
        // just as the streak fades out.
        streaks.Emit(1, from, light, force: way.Length() / StreakSeconds);
    }

    private void Glare(Vector2 place, Color light, int reach)
    {
        // Has to be set before Emit, as callers with different reaches share the system: 6 for a
        // reach of 1, 9 for 2.
        glares.Size = 3 + 3 * reach;
        glares.Emit(2, place, light);
    }

    /// <summary>
    /// GetColor answers NoColor with black, which would not do as light, so gold takes its place.
    /// </summary>
    private static Color LightOf(BubbleColor color) =>
        color is BubbleColor.NoColor ? Gold : BubbleColorHelper.GetColor(color, BubbleColorHelperEnum.GlowSpriteColor);

    /// <summary>
    /// Waves and surges share a picture and differ only in size, pace and fading.
    /// </summary>
    private void AddPowerups()
    {
        Add(glares, "soft-dot");
        Add(waves, "ripple");
        Add(surges, "ripple");
        Add(splashes, "splash");
        Add(drops, "drop", "dot");
        Add(stars, "blast");
        Add(streaks, "streak");
    }
}
