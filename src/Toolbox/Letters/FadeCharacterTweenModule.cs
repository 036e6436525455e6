/*
 * Tweens the letter to a set fade value; the base class gives the seconds and the ease.
 */
namespace Pelorin.Tweens;

public sealed class FadeCharacterTweenModule : TransitionCharacterTweenModule
{
    public float Fade { get; init; } = 1;

    protected override Tween Change(LetterPose letter, float seconds) => letter.FadeTo(Fade, seconds);
}
