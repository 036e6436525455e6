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

    protected override void StartPowerupAnimation()
    {
        PlaySound(SoundEnum.DynamiteSparkle);
        Particles.Burn(WorldPosition + Fuse);
        Swell(new(1.14f, PulseSeconds), new(1.02f, PulseSeconds), new(1.24f, PulseSeconds), new(1.4f, PulseSeconds));
    }

    void IUpdating.Update()
    {
        if (!IsDestroyed && Clock.Now >= nextSpark)
        {
            nextSpark = Clock.Now + SparkSeconds;
            Particles.Glow(Node.Position + Fuse * Node.LocalScale);
        }
    }

    protected override void ShowBlast()
    {
        PlaySound(SoundEnum.DynamitePop);
        Particles.Explode(Node.Position);
        ServiceManager.GetService<GameService>().Shake(0.16f);
    }
}
