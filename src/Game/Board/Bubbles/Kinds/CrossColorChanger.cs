/*
 * Winds up with a puff of paint and a swell, and paints its place again at the blast.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>Paints straight lines in its own colour.</summary>
public sealed class CrossColorChanger : Powerup
{
    internal override float WindUpSeconds => 0.3f;

    protected override void StartPowerupAnimation()
    {
        PlaySound(SoundEnum.PowerupInflate);
        Particles.Paint(WorldPosition, Color);
        // Two steps of 0.15 seconds fill WindUpSeconds, so the splash comes just as it ends.
        Swell(new(new Vector2(1.2f, 0.8f), WindUpSeconds / 2), new(1.25f, WindUpSeconds / 2, Ease.OutBack))
            .Append(() => Particles.Splash(Node.Position, Color));
    }

    protected override void ShowBlast() => Particles.Paint(Node.Position, Color);
}
