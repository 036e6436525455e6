/*
 * Plays and stops the particle effects of one character. PlayParticle builds a system on first use
 * and keeps it by type, so later calls restart the same one. Build hangs the water on the right
 * hand, so that its source moves with the arm, and the glitter on the character's own node.
 */
namespace Pelorin.Overworld;

/// <summary>Water, glitter: what flies around one character. Each is made when it is first needed.</summary>
public sealed class CharacterParticles(Puppet body) : Component
{
    /// <summary>Of the watering can, seen from the hand that holds it.</summary>
    private static readonly Vector2 Spout = new(0.95f, -0.1f);

    /// <summary>
    /// At most one system for each type; entries stay once made, also after StopParticle.
    /// </summary>
    private readonly Dictionary<CharacterParticleType, ParticleSystem> systems = [];

    public void PlayParticle(CharacterParticleType particleType)
    {
        if (!systems.TryGetValue(particleType, out var system))
        {
            systems[particleType] = system = Build(particleType);
        }

        system.Play();
    }

    /// <summary>
    /// Does nothing for an effect that was never played, rather than building it just to stop it.
    /// </summary>
    public void StopParticle(CharacterParticleType particleType)
    {
        if (systems.TryGetValue(particleType, out var system))
        {
            system.Stop();
        }
    }

    /// <summary>
    /// Both effects wait for Play, as PlaysWhenActivated is false, and the glitter then loops until
    /// it is stopped. Rate times lifetime gives how many are in the air: 60 a second for 0.25 to
    /// 0.35 seconds make about 15 to 21 drops, 6 a second for 0.6 to 1.1 seconds about 4 to 7
    /// twinkles. A new CharacterParticleType needs its own case here, or its first PlayParticle
    /// throws.
    /// </summary>
    private ParticleSystem Build(CharacterParticleType type) => type switch
    {
        CharacterParticleType.WateringCanWater => new Node("water", body.FindBone(CharacterBoneType.RightHand)) { LocalPosition = Spout }.Add(new ParticleSystem
        {
            Sprites = Art.FindEffects("drop"),
            Duration = 1.6f,
            PlaysWhenActivated = false,
            StaysBehind = true,
            RatePerSecond = 60,
            Lifetime = new(0.25f, 0.35f),
            Speed = new(2.2f, 3.4f),
            Size = new(0.2f, 0.32f),
            Shape = EmissionShape.Cone(20, 24, 0.2f),
            Gravity = 0.8f,
            StartColor = Color.FromHex("#8FD8F7"),
        }),
        CharacterParticleType.CharacterSparkle => new Node("glitter", Node) { LocalPosition = new(0, 1) }.Add(new ParticleSystem
        {
            Order = 1000,
            Sprites = Art.FindEffects("twinkle", "star"),
            Loops = true,
            PlaysWhenActivated = false,
            RatePerSecond = 6,
            Lifetime = new(0.6f, 1.1f),
            Speed = 0.2f,
            Size = new(0.2f, 0.45f),
            Shape = new() { Size = new(1.8f, 2.2f), IsRound = true },
            Growth = (1, 0),
            GrowthEase = Ease.InQuad,
            StartColor = Color.FromHex("#FFE27A"),
        }),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "There are no such particles."),
    };
}
