/*
 * Gives its base class a pose made of two turns and a separate tween for the last turn to
 * EndRotation.
 */
namespace Pelorin.Tweens;

/// <summary>Turns to its place, too far, and back.</summary>
public sealed class ObjectRotate : CatchingTweener
{
    public float StartRotation { get; init; }

    public float OvershootRotation { get; init; } = 1;

    public float OvershootSeconds { get; init; } = 0.3f;

    public float EndRotation { get; init; } = 1;

    public float EndSeconds { get; init; } = 0.3f;

    public bool EaseBounceOn { get; init; } = true;

    public float FadeSeconds { get; init; } = 1;

    /// <summary>
    /// Independent of EndSeconds: by default the fade takes 1 second and the turn 0.3.
    /// </summary>
    protected override float EndFadeSeconds => FadeSeconds;

    /// <summary>
    /// The turns follow each other, so the pose takes StartSeconds plus OvershootSeconds.
    /// </summary>
    protected override Tween TakePose() => new Sequence(Node)
        .Append(Node.SpinTo(StartRotation, StartSeconds).SetEase(Ease.InSine))
        .Append(Node.SpinTo(OvershootRotation, OvershootSeconds).SetEase(Ease.OutCubic));

    /// <summary>
    /// The switch changes only the ease.
    /// </summary>
    protected override Tween CatchEye() =>
        Node.SpinTo(EndRotation, EndSeconds).SetEase(EaseBounceOn ? Ease.OutBounce : Ease.InOutCubic);
}
