namespace Vostrel.Engine;

/// <summary>Something a routine can wait for: a tween, a load, a request, another routine.</summary>
public interface IPending
{
    bool IsFinished { get; }
}

/// <summary>
/// What a routine yields to go on later. These hold no state of their own, so one object can serve many routines: of the
/// spans of game time, each is made once.
/// Yielding nothing (null) waits for the next frame.
/// </summary>
public abstract class Wait
{
    public static readonly Wait EndOfFrame = new EndOfFrameWait();

    /// <summary>Spans that were drawn by lot would fill the memory: beyond this number it starts anew.</summary>
    private const int MostSpans = 256;

    [ThreadStatic]
    private static Dictionary<float, Wait>? spans;

    public static Wait Seconds(float seconds)
    {
        spans ??= [];
        if (!spans.TryGetValue(seconds, out var wait))
        {
            if (spans.Count == MostSpans)
            {
                spans.Clear();
            }

            spans[seconds] = wait = new SecondsWait(seconds, Real: false);
        }

        return wait;
    }

    /// <summary>
    /// For a loop in a routine that yields once a round: the seconds that have passed by then. The last round is the one in
    /// which the span is over.
    /// </summary>
    /// <param name="real">Not touched by the time scale.</param>
    public static IEnumerable<float> ForTime(float seconds, bool real = false)
    {
        for (var passed = 0f; passed < seconds;)
        {
            passed += real ? Runtime.Current.Clock.RealDelta : Runtime.Current.Clock.Delta;
            yield return passed;
        }
    }

    /// <summary>Not touched by the time scale.</summary>
    public static Wait RealSeconds(float seconds) => new SecondsWait(seconds, Real: true);

    /// <summary>Goes on in the first frame in which the condition holds; it is asked once a frame.</summary>
    public static Wait Until(Func<bool> condition) => new ConditionWait(condition, Expected: true);

    public static Wait While(Func<bool> condition) => new ConditionWait(condition, Expected: false);

    internal sealed class EndOfFrameWait : Wait;

    internal sealed class SecondsWait(float seconds, bool Real) : Wait
    {
        public double EndFrom(Clock clock) => (Real ? clock.RealNow : clock.Now) + seconds;

        public bool IsOver(Clock clock, double end) => (Real ? clock.RealNow : clock.Now) >= end;
    }

    internal sealed class ConditionWait(Func<bool> condition, bool Expected) : Wait
    {
        public bool IsOver => condition() == Expected;
    }
}
