/*
 * Hides the board's colour shuffle behind mist while a crystal ball hovers over the centre. Work
 * holds the shuffle until the ball has risen and the mist has closed, waits for the board to get
 * past that stage, and only then bursts the ball and clears the mist.
 */
using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>Lets the pieces trade their colours behind a mist.</summary>
internal sealed class CrystalBallBooster : Booster
{
    private const float RiseSeconds = 0.35f;
    /// <summary>
    /// The rise and the fade run one after the other, so the shuffle has to wait for their sum.
    /// </summary>
    private const float HiddenSeconds = RiseSeconds + BubbleFadeService.Seconds;

    private static readonly BubblePosition Center = new(4, 2);

    private Node ball = null!;
    private ParticleSystem burst = null!;

    public override BoosterType Type => BoosterType.CrystalBall;

    private static BubbleFadeService Mist => ServiceManager.GetService<BubbleFadeService>();

    protected override void Created()
    {
        ball = BoosterPicture.Build(Node, "crystal-ball");
        burst = ImpactEffect.Build(Node, reach: 2.4f);
    }

    /// <summary>
    /// The bubble is only passed on to the game; the ball goes to the centre whichever piece was
    /// chosen.
    /// </summary>
    protected override IEnumerator Work(Bubble bubble)
    {
        Hold(BoardStage.ShuffleColors, HiddenSeconds);
        Game.UseBooster(Type, bubble);
        Audio.Play(SoundEnum.BoosterCrystallBallCharge, SoundBus.UI, 1, frequencyDucking: true);

        ball.ShowAt(ButtonPosition, 0.8f);
        ball.ScaleTo(2.6f, RiseSeconds).SetEase(Ease.OutBack);
        yield return CurveAnimationHelper.MoveAlongCurve(ball, ButtonPosition, Center.ToWorld(), RiseSeconds, new(-2, 0), easeType: Ease.OutQuad);

        // The difference is the length of the mist's fade, so the shaking covers the time in which
        // it closes.
        ball.ShakeRotation(9, HiddenSeconds - RiseSeconds, vibrato: 14, fadesOut: false);
        yield return Mist.StartFading(Center, FadeType.FadeOut);
        // Clearing the mist before the shuffle stage is over would show the colours changing.
        yield return Wait.While(() => Game.Playback.IsWaitingFor(BoardStage.ShuffleColors));
        burst.Node.Position = ball.Position;
        burst.Play();
        Audio.Play(SoundEnum.BoosterCrystallBallExplosion, SoundBus.UI, 1, frequencyDucking: true);
        ball.ScaleTo(0, 0.25f).SetEase(Ease.InBack);
        yield return Mist.StartFading(Center, FadeType.FadeIn);
        ball.Active = false;
    }
}
