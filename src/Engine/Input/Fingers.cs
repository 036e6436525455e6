/*
 * Turns the beginnings, moves and ends of fingers into one touch each, with a single phase per
 * frame. BeginFrame comes first in a frame: it drops the touches that ended and sets the rest to
 * stationary. A Try method that returns false has changed nothing, and the same change can be
 * offered again after the next BeginFrame.
 */
namespace Vostrel.Engine.Input;

/// <summary>Follows every finger from its beginning to its end and gives it the lowest free number.</summary>
internal sealed class Fingers
{
    /// <summary>
    /// Belongs to the touches index by index, so both lists must grow and shrink together.
    /// </summary>
    private readonly List<long> sources = [];
    private readonly List<Touch> touches = [];

    public IReadOnlyList<Touch> Touches => touches;

    public bool AnyBegan => touches.Exists(touch => touch.Phase == TouchPhase.Began);

    public void BeginFrame()
    {
        // Runs backwards, since a removal shifts all that comes after it.
        for (var i = touches.Count - 1; i >= 0; i--)
        {
            if (HasEnded(touches[i]))
            {
                touches.RemoveAt(i);
                sources.RemoveAt(i);
            }
            else
            {
                touches[i] = touches[i] with { Phase = TouchPhase.Stationary, Movement = Vector2.Zero };
            }
        }
    }

    /// <summary>False if the source was already down in this frame and has to wait.</summary>
    public bool TryBegin(long source, Vector2 position)
    {
        var index = sources.IndexOf(source);
        if (index >= 0)
        {
            // A finger that is still down needs no second beginning, so true lets it drop. One
            // that has ended keeps its entry until BeginFrame, hence the wait.
            return !HasEnded(touches[index]);
        }

        // With 0 and 2 in use, the next finger gets 1.
        var number = 0;
        while (touches.Exists(touch => touch.Number == number))
        {
            number++;
        }

        sources.Add(source);
        touches.Add(new(number, TouchPhase.Began, position, Vector2.Zero));
        return true;
    }

    /// <summary>False if the finger began in this frame: that is shown where it happened, the way it takes comes next.</summary>
    public bool TryMove(long source, Vector2 position)
    {
        var index = sources.IndexOf(source);
        if (index < 0 || HasEnded(touches[index]) || touches[index].Position == position)
        {
            return true;
        }

        var touch = touches[index];
        if (touch.Phase == TouchPhase.Began)
        {
            return false;
        }

        // Several moves in one frame add up: from x 10 to 14 and on to 20 gives 4, then 4 + 20 -
        // 14 = 10.
        touches[index] = touch with
        {
            Phase = TouchPhase.Moved,
            Position = position,
            Movement = touch.Movement + position - touch.Position,
        };
        return true;
    }

    /// <summary>
    /// False if the finger began in this frame, so that its beginning can be seen. The ending must
    /// be Ended or Cancelled, as only these make BeginFrame remove the touch.
    /// </summary>
    public bool TryEnd(long source, TouchPhase ending)
    {
        var index = sources.IndexOf(source);
        if (index < 0 || HasEnded(touches[index]))
        {
            return true;
        }

        if (touches[index].Phase == TouchPhase.Began)
        {
            return false;
        }

        touches[index] = touches[index] with { Phase = ending };
        return true;
    }

    public void CancelAll()
    {
        foreach (var source in sources)
        {
            TryEnd(source, TouchPhase.Cancelled);
        }
    }

    /// <summary>
    /// True only until the next BeginFrame, which removes the touch. An unknown source has index -1
    /// and gives false.
    /// </summary>
    public bool WasCancelled(long source) =>
        sources.IndexOf(source) is >= 0 and var index && touches[index].Phase == TouchPhase.Cancelled;

    private static bool HasEnded(Touch touch) => touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled;
}
