namespace Pelorin.Tweens;

/// <summary>Brings the letter into another state, where it stays.</summary>
public abstract class TransitionCharacterTweenModule : CharacterTweenModule
{
    public TransitionSettings Transition { get; init; } = TransitionSettings.Default;

    public sealed override Tween CreateCharacterTween(LetterPose letter) =>
        Change(letter, Transition.Seconds).SetEase(Transition.Ease);

    protected abstract Tween Change(LetterPose letter, float seconds);
}
