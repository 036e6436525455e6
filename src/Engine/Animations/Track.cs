using Vostrel.Engine.Tweens;

namespace Vostrel.Engine.Animations;

/// <summary>Moves one value while its clip plays, and knows what the value was before.</summary>
internal abstract class Track
{
    public abstract bool MovesTheSameAs(Track other);

    /// <summary>Begins to move the value, which another track may have moved until now.</summary>
    public abstract void TakeOver(Track? other);

    public abstract void PutBack();

    public abstract void Show(float seconds);
}

/// <param name="target">What the value belongs to.</param>
/// <param name="property">The value.</param>
/// <param name="keys">What it is when.</param>
/// <param name="join">Puts the keys' values on top of what the value was before; without it they replace that.</param>
internal sealed class Track<TTarget, TValue>(
    TTarget target, Property<TTarget, TValue> property, Key<TValue>[] keys, Func<TValue, TValue, TValue>? join) : Track
    where TTarget : class
{
    private static readonly Way<TValue> Way = Tweens.Way.Straight<TValue>();

    private TValue rest = default!;
    private TValue shown = default!;
    private bool hasFailed;

    private TTarget Target => target;

    private Property<TTarget, TValue> Property => property;

    public override bool MovesTheSameAs(Track other) =>
        other is Track<TTarget, TValue> track && track.Target == target && track.Property == property;

    public override void TakeOver(Track? other) =>
        rest = other is Track<TTarget, TValue> track ? track.ValueWithoutThis : property.Read(target);

    public override void PutBack() => Write(ValueWithoutThis);

    public override void Show(float seconds)
    {
        var value = ValueAt(seconds);
        shown = join == null ? value : join(rest, value);
        Write(shown);
    }

    /// <summary>What it was before, unless the game has set it anew in the meantime.</summary>
    private TValue ValueWithoutThis =>
        property.Read(target) is var now && EqualityComparer<TValue>.Default.Equals(now, shown) ? rest : now;

    private TValue ValueAt(float seconds)
    {
        var next = 0;
        while (next < keys.Length && keys[next].Seconds <= seconds)
        {
            next++;
        }

        if (next == 0 || next == keys.Length)
        {
            return keys[Math.Max(next - 1, 0)].Value;
        }

        var (from, to) = (keys[next - 1], keys[next]);
        return Way(from.Value, to.Value, to.Ease.At((seconds - from.Seconds) / (to.Seconds - from.Seconds)));
    }

    private void Write(TValue value)
    {
        if (hasFailed)
        {
            return;
        }

        try
        {
            property.Write(target, value);
        }
        catch (Exception exception)
        {
            hasFailed = true;
            Log.Exception(exception, $"animating a {typeof(TTarget).Name}");
        }
    }
}
