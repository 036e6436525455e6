/*
 * Gives its base class two tweens: one turns the node to StartRotation, the other punches its
 * rotation.
 */
namespace Pelorin.Tweens;

/// <summary>Turns to its place and gets a knock.</summary>
public sealed class ObjectPunchRotate : CatchingTweener
{
    public float StartRotation { get; init; }

    public float PunchRotation { get; init; } = 1;

    public float PunchSeconds { get; init; } = 0.3f;

    public int Vibrato { get; init; } = 1;

    public float Elasticity { get; init; } = 1;

    /// <summary>
    /// Tied to the punch, so changing PunchSeconds changes the fade with it.
    /// </summary>
    protected override float EndFadeSeconds => PunchSeconds;

    protected override Tween TakePose() => Node.SpinTo(StartRotation, StartSeconds).SetEase(Ease.InSine);

    protected override Tween CatchEye() => Node.PunchRotation(PunchRotation, PunchSeconds, Vibrato, Elasticity);
}
