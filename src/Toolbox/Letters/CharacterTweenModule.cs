namespace Pelorin.Tweens;

/// <summary>One change that a <see cref="TextTweenBuilder"/> makes to every letter.</summary>
public abstract class CharacterTweenModule
{
    /// <summary>Begins when the change before it ends, rather than together with it.</summary>
    public bool WaitForPrevious { get; init; } = true;

    /// <summary>None leaves this letter as it is, and the next change comes at once.</summary>
    public abstract Tween CreateCharacterTween(LetterPose letter);
}
