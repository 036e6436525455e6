namespace Vostrel.Engine.Animations;

/// <summary>
/// How things move for a while, and what happens when. Places, turns and sizes are seen from how the things stood
/// before, so 0, or 1 for a size, leaves them as they were; alpha, colour and all else are taken as they are written.
/// </summary>
public sealed class Clip
{
    public Clip(float seconds)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(seconds);
        Seconds = seconds;
    }

    public float Seconds { get; }

    public bool Loops { get; private set; }

    internal TrackList Tracks { get; } = new();

    /// <summary>In the order of their times.</summary>
    internal List<ClipEvent> Events { get; } = [];

    /// <summary>Plays again and again, until the machine changes its state.</summary>
    public Clip Loop()
    {
        Loops = true;
        return this;
    }

    /// <summary>Two values to the machine, so that the next clip can take over one of them.</summary>
    public Clip Offset(Node node, params ReadOnlySpan<Key<Vector2>> keys)
    {
        var places = keys.ToArray();
        return OffsetX(node, Array.ConvertAll(places, static key => new Key<float>(key.Seconds, key.Value.X, key.Ease)))
            .OffsetY(node, Array.ConvertAll(places, static key => new Key<float>(key.Seconds, key.Value.Y, key.Ease)));
    }

    public Clip OffsetX(Node node, params ReadOnlySpan<Key<float>> keys) =>
        Set(node, ClipProperties.PlaceX, keys, static (rest, value) => rest + value);

    public Clip OffsetY(Node node, params ReadOnlySpan<Key<float>> keys) =>
        Set(node, ClipProperties.PlaceY, keys, static (rest, value) => rest + value);

    public Clip Rotation(Node node, params ReadOnlySpan<Key<float>> keys) =>
        Set(node, NodeProperties.Rotation, keys, static (rest, value) => rest + value);

    public Clip Scale(Node node, params ReadOnlySpan<Key<float>> keys)
    {
        var vectors = new Key<Vector2>[keys.Length];
        for (var i = 0; i < keys.Length; i++)
        {
            vectors[i] = new(keys[i].Seconds, new(keys[i].Value), keys[i].Ease);
        }

        return Scale(node, vectors);
    }

    public Clip Scale(Node node, params ReadOnlySpan<Key<Vector2>> keys) =>
        Set(node, NodeProperties.Scale, keys, static (rest, value) => rest * value);

    public Clip ScaleY(Node node, params ReadOnlySpan<Key<float>> keys) =>
        Set(node, NodeProperties.ScaleY, keys, static (rest, value) => rest * value);

    /// <summary>Fades the node with all that lies below it.</summary>
    public Clip Alpha(Node node, params ReadOnlySpan<Key<float>> keys) =>
        Set(node.GetOrAdd<GroupAlpha>(), DrawingTweens.WholeAlpha, keys);

    public Clip Alpha(Drawable drawable, params ReadOnlySpan<Key<float>> keys) => Set(drawable, DrawingTweens.Alpha, keys);

    public Clip Sprite(Picture picture, params ReadOnlySpan<Key<Sprite?>> keys) => Set(picture, ClipProperties.Sprite, keys);

    /// <summary>Shows and hides a node below the machine's own.</summary>
    public Clip Active(Node node, params ReadOnlySpan<Key<bool>> keys) => Set(node, ClipProperties.Active, keys);

    /// <summary>Any other value.</summary>
    public Clip Set<TTarget, TValue>(
        TTarget target, Property<TTarget, TValue> property, params ReadOnlySpan<Key<TValue>> keys) where TTarget : class =>
        Set(target, property, keys, null);

    /// <summary>Calls this when the clip passes that time.</summary>
    public Clip At(float seconds, Action action)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(seconds, Seconds);
        var index = Events.Count;
        while (index > 0 && Events[index - 1].Seconds > seconds)
        {
            index--;
        }

        Events.Insert(index, new(seconds, action));
        return this;
    }

    public Clip At<T>(float seconds, Action<T> action, T argument) => At(seconds, () => action(argument));

    public Clip AtEnd(Action action) => At(Seconds, action);

    internal void Show(double seconds, float share) =>
        Tracks.Show((float)(Loops ? seconds % Seconds : Math.Min(seconds, Seconds)), share);

    private Clip Set<TTarget, TValue>(
        TTarget target, Property<TTarget, TValue> property, ReadOnlySpan<Key<TValue>> keys, Func<TValue, TValue, TValue>? join)
        where TTarget : class
    {
        ArgumentOutOfRangeException.ThrowIfZero(keys.Length);
        for (var i = 1; i < keys.Length; i++)
        {
            ArgumentOutOfRangeException.ThrowIfLessThan(keys[i].Seconds, keys[i - 1].Seconds);
        }

        Tracks.Add(new Track<TTarget, TValue>(target, property, keys.ToArray(), join));
        return this;
    }
}
