namespace Vostrel.Engine.Animations;

/// <summary>Moves one value while its clip plays, and knows what the value was before.</summary>
internal abstract class Track
{
    public abstract bool MovesTheSameAs(Track other);

    /// <summary>Begins to move the value, which another track may have moved until now.</summary>
    public abstract void TakeOver(Track? other);

    /// <summary>Remembers what is seen now, so that the way to the next value can begin there.</summary>
    public abstract void BeginBlend();

    /// <param name="seconds">The time of the clip.</param>
    /// <param name="share">How far the value has come from where the blend began.</param>
    public abstract void Show(float seconds, float share);

    /// <summary>Moves the value back to what it was before all tracks.</summary>
    public abstract void PutBack(float share);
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
    private static readonly bool Blends = Tweens.Way.HasBetween<TValue>();

    private TValue rest = default!;
    private TValue shown = default!;
    private TValue origin = default!;
    private bool hasFailed;

    private TTarget Target => target;

    private Property<TTarget, TValue> Property => property;

    public override bool MovesTheSameAs(Track other) =>
        other is Track<TTarget, TValue> track && track.Target == target && track.Property == property;

    public override void TakeOver(Track? other) =>
        rest = other is Track<TTarget, TValue> track ? track.ValueWithoutThis : property.Read(target);

    public override void BeginBlend() => origin = property.Read(target);

    public override void Show(float seconds, float share)
    {
        var value = ValueAt(seconds);
        Write(join == null ? value : join(rest, value), share);
    }

    public override void PutBack(float share)
    {
        rest = ValueWithoutThis;
        Write(rest, share);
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

    private void Write(TValue value, float share)
    {
        shown = Blends && share < 1 ? Way(origin, value, share) : value;
        if (hasFailed)
        {
            return;
        }

        try
        {
            property.Write(target, shown);
        }
        catch (Exception exception)
        {
            hasFailed = true;
            Log.Exception(exception, $"animating a {typeof(TTarget).Name}");
        }
    }
}
