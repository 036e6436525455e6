/*
 * Makes a dynamite piece swell in pulses while its fuse burns, then explode with a sound and a
 * shake.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>Blows up the pieces around it.</summary>
public sealed class Dynamite : Powerup
{
    private const float PulseSeconds = 0.11f;

    /// <summary>Where the fuse burns, seen from the middle.</summary>
    private static readonly Vector2 fuse = new(0.42f, 0.5f);

    /// <summary>
    /// Matches the four steps given to Swell below, 0.44 seconds in all; another step there needs a
    /// higher factor here.
    /// </summary>
    internal override float WindUpSeconds => 4 * PulseSeconds;

    internal override void StartPowerupAnimation()
    {
        PlaySound(SoundEnum.DynamiteSparkle);
        Particles.Burn(WorldPosition + fuse);
        Swell(new(1.14f, PulseSeconds), new(1.02f, PulseSeconds), new(1.24f, PulseSeconds), new(1.4f, PulseSeconds));
    }

    protected override void ShowBlast()
    {
        PlaySound(SoundEnum.DynamitePop);
        Particles.Explode(Node.Position);
        ServiceManager.GetService<GameService>().Shake(0.16f);
    }
}
