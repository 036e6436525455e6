namespace Vostrel.Engine.Tweens;

/// <summary>A single tween or a sequence of them. A routine can yield it to wait until it has ended.</summary>
public interface ITween : IPending
{
    Tween Handle { get; }
}
