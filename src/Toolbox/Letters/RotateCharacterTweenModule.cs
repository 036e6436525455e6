namespace Pelorin.Tweens;

public sealed class RotateCharacterTweenModule : TransitionCharacterTweenModule
{
    /// <summary>Degrees; it turns the shorter way round.</summary>
    public float Rotation { get; init; }

    protected override Tween Change(LetterPose letter, float seconds) => letter.RotateTo(Rotation, seconds);
}
