/*
 * Tweens the letter to a set colour; the base class gives the seconds and the ease.
 */
namespace Pelorin.Tweens;

public sealed class ColorCharacterTweenModule : TransitionCharacterTweenModule
{
    public Color Color { get; init; } = Color.White;

    protected override Tween Change(LetterPose letter, float seconds) => letter.ColorTo(Color, seconds);
}
