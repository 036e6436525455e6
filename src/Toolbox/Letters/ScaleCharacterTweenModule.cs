/*
 * Tweens the letter to a set scale; the base class gives the seconds and the ease.
 */
namespace Pelorin.Tweens;

public sealed class ScaleCharacterTweenModule : TransitionCharacterTweenModule
{
    public Vector2 Scale { get; init; } = Vector2.One;

    protected override Tween Change(LetterPose letter, float seconds) => letter.ScaleTo(Scale, seconds);
}
