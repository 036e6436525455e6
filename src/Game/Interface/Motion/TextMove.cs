/*
 * Builds one sequence for each letter: out to Offset, a hold, and back to zero. TextTweener starts
 * these DelayBetweenLetters apart, so the letters overlap as a wave.
 */
namespace Pelorin.Tweens;

/// <summary>A wave runs through the text.</summary>
public sealed class TextMove : TextTweener
{
    public Vector2 Offset { get; init; } = new(0, 30);

    public TransitionSettings InTransition { get; init; } = TransitionSettings.Default;

    public float InHoldSeconds { get; init; }

    public TransitionSettings OutTransition { get; init; } = TransitionSettings.Default;

    /// <summary>
    /// Hidden letters move too, as isVisible is not read.
    /// </summary>
    protected override Tween CreateTween(LetterPose letter, bool isVisible) => new Sequence(Node)
        .Append(letter.OffsetTo(Offset, InTransition.Seconds).SetEase(InTransition.Ease))
        .AppendInterval(InHoldSeconds)
        .Append(letter.OffsetTo(Vector2.Zero, OutTransition.Seconds).SetEase(OutTransition.Ease));
}
