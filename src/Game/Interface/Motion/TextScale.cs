/*
 * Builds a sequence for each visible letter that scales it to OffsetScale, holds it, returns it to
 * normal size and, if DoPunchScale is set, punches it after a pause. TextTweener lines the letters
 * up in time.
 */
namespace Pelorin.Tweens;

/// <summary>The letters grow and shrink again, and end with a bounce.</summary>
public sealed class TextScale : TextTweener
{
    public Vector2 OffsetScale { get; init; } = new(3);

    public TransitionSettings InTransition { get; init; } = TransitionSettings.Default;

    public float InHoldSeconds { get; init; }

    public TransitionSettings OutTransition { get; init; } = TransitionSettings.Default;

    public bool DoPunchScale { get; init; } = true;

    public float PunchDelay { get; init; } = 0.5f;

    public Vector2 PunchScale { get; init; } = new(1.2f);

    public TransitionSettings PunchTransition { get; init; } = TransitionSettings.Default;

    protected override Tween CreateTween(LetterPose letter, bool isVisible)
    {
        if (!isVisible)
        {
            // An empty tween still takes its slot in TextTweener, so the letters after a hidden
            // one keep their start times.
            return default;
        }

        var sequence = new Sequence(Node)
            .Append(letter.ScaleTo(OffsetScale, InTransition.Seconds).SetEase(InTransition.Ease))
            .AppendInterval(InHoldSeconds)
            .Append(letter.ScaleTo(Vector2.One, OutTransition.Seconds).SetEase(OutTransition.Ease));
        // With the default settings a letter takes 1 + 0 + 1 seconds, then waits 0.5 and punches
        // for 1: 3.5 in all.
        return DoPunchScale
            ? sequence
                .AppendInterval(PunchDelay)
                .Append(letter.PunchScale(PunchScale, PunchTransition.Seconds, vibrato: 1).SetEase(PunchTransition.Ease))
            : sequence;
    }
}
