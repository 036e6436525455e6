/*
 * Plays the colour bang's flight from its button to the chosen piece while the board carries out
 * the effect. Work sets the holds first, then tells the game, and times its own tweens by the same
 * constants, so that picture and board meet.
 */
using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>Turns a piece into a colour bang, which goes off at once.</summary>
internal sealed class ColorBangBooster : Booster
{
    private const float FlightSeconds = 0.4f;
    private const float ShowSeconds = 0.5f;

    private Node bang = null!;
    private ParticleSystem sparks = null!;

    public override BoosterType Type => BoosterType.ColorBang;

    protected override void Created()
    {
        bang = BoosterPicture.Build(Node, "color-bang");
        sparks = ImpactEffect.Build(Node);
    }

    protected override IEnumerator Work(Bubble bubble)
    {
        // Read before UseBooster, so that the flight doesn't depend on what the board does with
        // the bubble.
        var place = bubble.WorldPosition;
        Hold(BoardStage.PlacePowerups, FlightSeconds);
        // Placing is held for the 0.4 seconds of flight, the trigger for 0.9, which leaves half a
        // second to see the bang.
        Hold(BoardStage.Trigger, FlightSeconds + ShowSeconds);
        Game.UseBooster(Type, bubble);
        Audio.Play(SoundEnum.BoosterMagicHandSparkle, SoundBus.UI, 0.55f, playSoundEffectOnce: true);

        bang.ShowAt(ButtonPosition, 0.8f);
        bang.SpinTo(360, FlightSeconds);
        // Growing takes 0.24 seconds and shrinking 0.16, together exactly the flight.
        new Sequence(bang)
            .Append(bang.ScaleTo(1.5f, FlightSeconds * 0.6f))
            .Append(bang.ScaleTo(0.6f, FlightSeconds * 0.4f).SetEase(Ease.InQuad));
        yield return CurveAnimationHelper.MoveAlongCurve(bang, ButtonPosition, place, FlightSeconds, new(place.X < 0 ? -2 : 2, 1));
        bang.Active = false;
        sparks.Node.Position = place;
        sparks.Play();
        yield return Wait.While(() => Game.Playback.HoldsTaps);
    }
}
