/*
 * Burns a fuse for as long as the dynamite is on the board, swells in four pulses when triggered,
 * and then blasts one ring, or two if it is double.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>Blows up the pieces around it.</summary>
public sealed class Dynamite : Powerup, IUpdating
{
    private const float SparkSeconds = 0.09f;
    private const float PulseSeconds = 0.11f;

    /// <summary>Where the fuse burns, seen from the middle.</summary>
    private static readonly Vector2 Fuse = new(0.42f, 0.5f);

    private double nextSpark;

    internal override float WindUpSeconds => 4 * PulseSeconds;

    /// <summary>The rings around it that it blows up.</summary>
    private int Reach => IsDouble ? 2 : 1;

    protected override void StartPowerupAnimation()
    {
        PlaySound(SoundEnum.DynamiteSparkle);
        Particles.Burn(WorldPosition + Fuse);
        // Four pulses of 0.11 seconds make up the 0.44 of WindUpSeconds; change their number only
        // together with it.
        Swell(Pulse(1.14f), Pulse(1.02f), Pulse(1.24f), Pulse(1.4f));
    }

    /// <summary>
    /// A double one is larger throughout: its last pulse reaches 1.35 * 1.4 = 1.89.
    /// </summary>
    private SwellStep Pulse(float size) => new(IsDouble ? 1.35f * size : size, PulseSeconds);

    void IUpdating.Update()
    {
        if (!IsDestroyed && Clock.Now >= nextSpark)
        {
            nextSpark = Clock.Now + SparkSeconds;
            // The offset is scaled too, so the glow stays on the fuse while the body swells.
            Particles.Glow(Node.Position + Fuse * Node.LocalScale);
        }
    }

    protected override void ShowBlast()
    {
        PlaySound(SoundEnum.DynamitePop);
        Particles.Explode(Node.Position, Reach);
        BurstWave.Push(Position, Reach);
        ServiceManager.GetService<GameService>().Shake(IsDouble ? 0.26f : 0.16f);
    }
}
