namespace Pelorin.Tweens;

/// <summary>How long a change takes and how it goes.</summary>
public readonly record struct TransitionSettings(float Seconds, Ease Ease = default)
{
    public static readonly TransitionSettings Default = new(1);
}
