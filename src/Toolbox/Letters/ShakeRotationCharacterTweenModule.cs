/*
 * Shakes the letter's rotation with a single strength, as there is one angle; the base class holds
 * the other settings.
 */
namespace Pelorin.Tweens;

public sealed class ShakeRotationCharacterTweenModule : ShakeCharacterTweenModule
{
    /// <summary>Degrees.</summary>
    public float Strength { get; init; }

    public override Tween CreateCharacterTween(LetterPose letter) =>
        letter.ShakeRotation(Strength, Seconds, Vibrato, Randomness, FadeOut);
}
