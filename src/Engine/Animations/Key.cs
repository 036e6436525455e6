namespace Vostrel.Engine.Animations;

/// <summary>
/// What a value is at a time of a clip, and how it gets there from the key before: softly where nothing is said.
/// In a call it is written (seconds, value) or (seconds, value, ease).
/// </summary>
public readonly record struct Key<T>(float Seconds, T Value, Ease Ease)
{
    public static implicit operator Key<T>((float Seconds, T Value) key) => new(key.Seconds, key.Value, Ease.InOutSine);

    public static implicit operator Key<T>((float Seconds, T Value, Ease Ease) key) => new(key.Seconds, key.Value, key.Ease);
}
