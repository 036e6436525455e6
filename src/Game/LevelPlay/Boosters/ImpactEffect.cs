/*
 * Builds a one-shot burst out of three particle systems: a flash, with a ring and stars on child
 * nodes beneath it. Burst supplies what the three share, and Build then sets what differs. None of
 * them plays on activation, so the caller keeps the returned flash system and starts the effect
 * from it each time.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>A flash, a ring and flying stars where something has struck.</summary>
internal static class ImpactEffect
{
    /// <summary>
    /// Opaque for the first 40% of a particle's life, then down to nothing: the 0.2 s flash starts
    /// to fade after 0.08 s.
    /// </summary>
    private static readonly ParticleColor Fading = new Gradient(Color.White, Color.White).WithAlpha((0, 1), (0.4f, 1), (1, 0));

    public static ParticleSystem Build(Node parent, float reach = 1)
    {
        var node = new Node("impact", parent);
        var flash = node.Add(Burst(1, Art.FindEffects("blast")));
        flash.Lifetime = 0.2f;
        flash.Speed = 0;
        flash.Size = 2.4f * reach;
        flash.Angle = new(0, 30);
        flash.Growth = (0.4f, 1.2f);
        flash.StartColor = Color.FromHex("#FFF3B0");

        var ring = new Node("ring", node).Add(Burst(1, [Art.Find("light/shockwave")]));
        ring.Lifetime = 0.35f;
        ring.Speed = 0;
        ring.Size = 4.2f * reach;
        ring.Growth = (0.15f, 1);

        var stars = new Node("stars", node).Add(Burst(18, Art.FindEffects("star", "twinkle", "spark")));
        stars.Lifetime = new(0.35f, 0.7f);
        // Grows with reach while the lifetime stays the same, so a larger reach flings the stars
        // further: a reach of 3 gives speeds from 9 to 27.
        stars.Speed = new(3 * reach, 9 * reach);
        stars.Size = new(0.25f, 0.55f);
        stars.Angle = new(0, 360);
        stars.Spin = new(-400, 400);
        stars.Drag = 3;
        stars.Growth = (1, 0.1f);
        stars.GrowthEase = Ease.InQuad;
        stars.StartColor = ParticleColor.Between(Color.FromHex("#FFF8C8"), Color.FromHex("#FFB92B"));
        return flash;
    }

    private static ParticleSystem Burst(int count, Sprite?[] sprites)
    {
        return new()
        {
            Sprites = sprites,
            Layer = Layer.FlyingObjective,
            Order = 8,
            PlaysWhenActivated = false,
            Duration = 0.05f,
            Burst = new(0, count),
            ColorOverLife = Fading,
        };
    }
}
