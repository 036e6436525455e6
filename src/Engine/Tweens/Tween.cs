namespace Vostrel.Engine.Tweens;

/// <summary>
/// A value on its way to another. It plays by itself from the next step on, as long as its owner lives. This is only a
/// handle: once the tween has ended, whatever is asked of it does nothing, and so it is with an empty one.
/// </summary>
public readonly partial record struct Tween : ITween
{
    /// <summary>For <see cref="TweenOptions.SetLoops"/>: without an end.</summary>
    public const int Endless = Motion.Endless;

    private readonly Motion? motion;
    private readonly int version;

    internal Tween(Motion motion)
    {
        this.motion = motion;
        version = motion.Version;
    }

    Tween ITween.Handle => this;

    bool IPending.IsFinished => !this.IsActive;

    internal Motion? Motion => motion?.Version == version ? motion : null;

    public static Tween To(Node owner, Func<float> read, Action<float> write, float end, float seconds) =>
        To(owner, owner, new Property<Node, float>(_ => read(), (_, value) => write(value)), end, seconds);

    /// <summary>With a property that is kept, this makes no garbage. The short forms are made of it.</summary>
    public static Tween To<TTarget, TValue>(
        Node owner, TTarget target, Property<TTarget, TValue> property, TValue end, float seconds) where TTarget : class =>
        To(owner, target, property, end, seconds, Way.Straight<TValue>());

    /// <summary>Hands over every value on the way from one number to the other.</summary>
    public static Tween Between(Node owner, float start, float end, float seconds, Action<float> write) =>
        To(owner, () => start, write, end, seconds);

    /// <summary>Counts in whole numbers; halves go to the even one.</summary>
    public static Tween Count(Node owner, long start, long end, float seconds, Action<long> write) =>
        Between(owner, 0, 1, seconds, part => write((long)Math.Round(start + (end - start) * (double)part)));

    internal static Tween To<TTarget, TValue>(
        Node owner, TTarget target, Property<TTarget, TValue> property, TValue end, float seconds, Way<TValue> way)
        where TTarget : class
    {
        var motion = Pool<ValueMotion<TTarget, TValue>>.Rent();
        motion.Set(target, property, way, end, seconds);
        motion.Enter(owner, Runtime.Current.Tweens, default);
        return new Tween(motion);
    }
}
