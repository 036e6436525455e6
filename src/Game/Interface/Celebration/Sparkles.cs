/*
 * Sets up a particle system that releases its stars in one burst at the start and shrinks them to
 * nothing. It doesn't play by itself, so the caller has to start it. Reach scales speed, size and
 * origin, but not lifetime or count.
 */
namespace Pelorin.UI;

/// <summary>Stars that burst out from behind something that the player has earned.</summary>
internal static class Sparkles
{
    public static ParticleSystem Build(Node parent, int count, float reach = 1) => parent.Add(new ParticleSystem
    {
        Sprites = Art.FindEffects("twinkle", "star", "spark"),
        PlaysWhenActivated = false,
        Duration = 0.1f,
        Burst = new(0, count),
        Lifetime = new(0.35f, 0.75f),
        Speed = new(1.5f * reach, 4.5f * reach),
        Size = new(0.2f * reach, 0.45f * reach),
        Shape = EmissionShape.Circle(0.3f * reach),
        Angle = new(0, 360),
        Spin = new(-240, 240),
        Drag = 2.5f,
        Growth = (1, 0),
        GrowthEase = Ease.InQuad,
        StartColor = ParticleColor.Between(Color.FromHex("#FFF6B0"), Color.FromHex("#FFC62E")),
    });
}
