namespace Vostrel.Engine.Tweens;

/// <summary>A value that things of one kind have, such as a node's scale, so that tweens and clips can move it.</summary>
public sealed record Property<TTarget, TValue>(Func<TTarget, TValue> Read, Action<TTarget, TValue> Write)
    where TTarget : class;
