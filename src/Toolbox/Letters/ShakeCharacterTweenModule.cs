namespace Pelorin.Tweens;

/// <summary>Shakes the letter, after which it is as it was.</summary>
public abstract class ShakeCharacterTweenModule : CharacterTweenModule
{
    public float Seconds { get; init; } = 1;

    /// <summary>Swings a second.</summary>
    public int Vibrato { get; init; } = 10;

    /// <summary>How many degrees it may stray from its line.</summary>
    public float Randomness { get; init; } = 90;

    public bool FadeOut { get; init; } = true;
}
