/*
 * Supplies two scale motions to CatchingTweener and leaves it to the base class when each one
 * runs. TakePose eases the node to StartScale over StartSeconds, and CatchEye punches the scale by
 * PunchScale for PunchSeconds.
 */
namespace Pelorin.Tweens;

/// <summary>Grows to its size and bulges.</summary>
public sealed class ObjectPunchScale : CatchingTweener
{
    public Vector2 StartScale { get; init; }

    public Vector2 PunchScale { get; init; } = Vector2.One;

    public float PunchSeconds { get; init; } = 0.3f;

    public int Vibrato { get; init; } = 1;

    public float Elasticity { get; init; } = 1;

    public float FadeSeconds { get; init; } = 1;

    protected override float EndFadeSeconds => FadeSeconds;

    protected override Tween TakePose() => Node.ScaleTo(StartScale, StartSeconds).SetEase(Ease.InSine);

    protected override Tween CatchEye() => Node.PunchScale(PunchScale, PunchSeconds, Vibrato, Elasticity);
}
