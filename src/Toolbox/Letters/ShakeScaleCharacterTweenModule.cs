/*
 * Shakes the letter's scale with its own strength for each axis; the base class holds the other
 * settings.
 */
namespace Pelorin.Tweens;

public sealed class ShakeScaleCharacterTweenModule : ShakeCharacterTweenModule
{
    public Vector2 Strength { get; init; }

    public override Tween CreateCharacterTween(LetterPose letter) =>
        letter.ShakeScale(Strength, Seconds, Vibrato, Randomness, FadeOut);
}
