/*
 * Moves one property of a target along a Way from start to end. Set fills the instance before it
 * plays, Show and ShowStart turn time into a part of the way, and Write puts the value on the
 * target. Recycle, which TweenRunner calls a frame after retirement, empties it for the pool.
 */
namespace Vostrel.Engine.Tweens;

/// <summary>Moves one value of a target from where it is when this begins.</summary>
internal sealed class ValueMotion<TTarget, TValue> : Motion where TTarget : class
{
    private TTarget target = null!;
    private Property<TTarget, TValue> property = null!;
    private Way<TValue> way = null!;
    private TValue start = default!;
    private TValue end = default!;
    private float seconds;
    private bool knowsStart;
    private bool hasFailed;

    public override double LoopSeconds => seconds;

    public void Set(
        TTarget newTarget, Property<TTarget, TValue> newProperty, Way<TValue> newWay, TValue newEnd, float newSeconds)
    {
        target = newTarget;
        property = newProperty;
        way = newWay;
        end = newEnd;
        // Negative seconds become 0, and Show then writes the end at once instead of dividing by
        // zero.
        seconds = Math.Max(newSeconds, 0);
    }

    public override void Recycle()
    {
        base.Recycle();
        target = null!;
        property = null!;
        way = null!;
        start = end = default!;
        // Left true, the next use would skip reading and begin from a stale start.
        knowsStart = false;
        hasFailed = false;
        Pool<ValueMotion<TTarget, TValue>>.Return(this);
    }

    protected override void Show(double position, bool silently) =>
        Write(seconds > 0 ? Ease.At((float)(position / seconds)) : 1);

    protected override void ShowStart() => Write(0);

    /// <summary>A value that can't be written is left alone, but the tween still comes to its end.</summary>
    private void Write(float part)
    {
        if (hasFailed)
        {
            return;
        }

        try
        {
            // Read once, at the first write, so later loops begin from the same value.
            if (!knowsStart)
            {
                start = property.Read(target);
                knowsStart = true;
            }

            property.Write(target, way(start, end, part));
        }
        catch (Exception exception)
        {
            // Stops further reads and writes, so a failure is logged once and never reaches
            // TweenRunner, which would make the tween leave early.
            hasFailed = true;
            Log.Exception(exception, $"a tween of \"{Owner.Name}\"");
        }
    }
}
