/*
 * Shakes the letter's offset with its own strength for each axis; the base class holds the other
 * settings.
 */
namespace Pelorin.Tweens;

public sealed class ShakeOffsetCharacterTweenModule : ShakeCharacterTweenModule
{
    public Vector2 Strength { get; init; }

    public override Tween CreateCharacterTween(LetterPose letter) =>
        letter.ShakeOffset(Strength, Seconds, Vibrato, Randomness, FadeOut);
}
