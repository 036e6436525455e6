/*
 * Swings a hammer from its button onto one piece and times the blow to the board's hammer stage.
 * Work holds that stage for flight, wind-up and blow, reports the use to the game, and then plays
 * the same three phases before the hammer shrinks away.
 */
using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>Smashes one piece.</summary>
internal sealed class HammerBooster : Booster
{
    private const float FlightSeconds = 0.24f;
    private const float WindUpSeconds = 0.2f;
    private const float BlowSeconds = 0.07f;
    private const float LeaveSeconds = 0.3f;

    /// <summary>From the piece to the end of the handle, about which the hammer turns.</summary>
    private static readonly Vector2 Grip = new(-0.95f, -0.6f);

    private Node hammer = null!;
    private ParticleSystem sparks = null!;

    public override BoosterType Type => BoosterType.Hammer;

    protected override void Created()
    {
        hammer = BoosterPicture.Build(Node, "hammer");
        sparks = ImpactEffect.Build(Node);
    }

    protected override IEnumerator Work(Bubble bubble)
    {
        var place = bubble.WorldPosition;
        // The sum is 0.51 seconds, the moment at which the last rotation of the blow ends.
        Hold(BoardStage.Hammer, FlightSeconds + WindUpSeconds + BlowSeconds);
        Game.UseBooster(Type, bubble);
        Audio.Play(SoundEnum.BoosterHammerUse, SoundBus.UI, 1, PitchState.Cents, playSoundEffectOnce: true);

        hammer.ShowAt(ButtonPosition, 0.8f);
        hammer.MoveTo(place + Grip, FlightSeconds).SetEase(Ease.OutCubic);
        hammer.ScaleTo(1.25f, FlightSeconds);
        // Turning lasts 0.44 seconds and the flight 0.24, so the hammer goes on winding up for 0.2
        // seconds after it has arrived.
        yield return hammer.RotateTo(48, FlightSeconds + WindUpSeconds).SetEase(Ease.OutBack);
        // Pulls the grip in to about a third of its distance while the head swings 90 degrees,
        // from 48 to -42.
        hammer.MoveTo(place + Grip * 0.35f, BlowSeconds).SetEase(Ease.InQuad);
        yield return hammer.RotateTo(-42, BlowSeconds).SetEase(Ease.InQuad);

        sparks.Node.Position = place;
        sparks.Play();
        hammer.RotateTo(-10, LeaveSeconds).SetEase(Ease.OutBack);
        yield return hammer.ScaleTo(0, LeaveSeconds).SetEase(Ease.InBack);
        // Hidden at scale zero; ShowAt restores size and rotation at the next use.
        hammer.Active = false;
    }
}
