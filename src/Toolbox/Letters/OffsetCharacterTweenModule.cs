namespace Pelorin.Tweens;

public sealed class OffsetCharacterTweenModule : TransitionCharacterTweenModule
{
    /// <summary>From the letter's place in the text.</summary>
    public Vector2 Offset { get; init; }

    protected override Tween Change(LetterPose letter, float seconds) => letter.OffsetTo(Offset, seconds);
}
