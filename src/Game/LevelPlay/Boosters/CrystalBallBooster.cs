using System.Collections;
using Pelorin.BubbleMinigame.Rules;
using Vostrel.Engine.Particles;
using Vostrel.Engine.Tweens;

namespace Pelorin.BubbleMinigame;

/// <summary>Lets the pieces trade their colours behind a mist.</summary>
internal sealed class CrystalBallBooster : Booster
{
    private const float RiseSeconds = 0.35f;
    private const float RingSeconds = 0.06f;
    private const float FadeSeconds = 0.16f;
    private const int Rings = 8;
    private const float HiddenSeconds = RiseSeconds + Rings * RingSeconds + FadeSeconds;

    private static readonly BubblePosition center = new(4, 2);

    private Node ball = null!;
    private ParticleSystem burst = null!;

    public override BoosterType Type => BoosterType.CrystalBall;

    private static IEnumerable<Bubble> Bubbles => ServiceManager.GetService<BubbleService>().Bubbles.Values;

    protected override void Created()
    {
        ball = BoosterPicture.Build(Node, "crystal-ball");
        burst = ImpactEffect.Build(Node, reach: 2.4f);
    }

    protected override IEnumerator Work(Bubble bubble)
    {
        Hold(BoardStage.ShuffleColors, HiddenSeconds);
        Game.UseBooster(Type, bubble);
        Audio.Play(SoundEnum.BoosterCrystallBallCharge, SoundBus.UI, 1, frequencyDucking: true);

        ball.ShowAt(ButtonPosition, 0.8f);
        ball.ScaleTo(2.6f, RiseSeconds).SetEase(Ease.OutBack);
        yield return CurveAnimationHelper.MoveAlongCurve(ball, ButtonPosition, center.ToWorld(), RiseSeconds, new(-2, 0), easeType: Ease.OutQuad);

        ball.ShakeRotation(9, HiddenSeconds - RiseSeconds, vibrato: 14, fadesOut: false);
        for (var ring = Rings - 1; ring >= 0; ring--)
        {
            FadeRing(ring, isIn: false);
            yield return Wait.Seconds(RingSeconds);
        }

        yield return Wait.While(() => Game.Playback.IsWaitingFor(BoardStage.ShuffleColors));
        foreach (var changed in Bubbles)
        {
            changed.FadeOutBubble(0);
        }

        burst.Node.Position = ball.Position;
        burst.Play();
        Audio.Play(SoundEnum.BoosterCrystallBallExplosion, SoundBus.UI, 1, frequencyDucking: true);
        ball.ScaleTo(0, 0.25f).SetEase(Ease.InBack);
        for (var ring = 0; ring < Rings; ring++)
        {
            FadeRing(ring, isIn: true);
            yield return Wait.Seconds(RingSeconds);
        }

        ball.Active = false;
        yield return Wait.Seconds(FadeSeconds);
    }

    private static void FadeRing(int ring, bool isIn)
    {
        foreach (var bubble in Bubbles)
        {
            if (Math.Min(Rings - 1, bubble.Position.DistanceTo(center)) != ring)
            {
                continue;
            }

            if (isIn)
            {
                bubble.FadeInBubble(FadeSeconds);
            }
            else
            {
                bubble.FadeOutBubble(FadeSeconds);
            }
        }
    }
}
