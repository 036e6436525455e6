using System.Collections;

namespace Vostrel.Services;

/// <summary>
/// The start of a service with everything that it waits for in between, as one row of steps: whatever fails in there fails
/// here. Work that the service can do without it runs as a routine of its own.
/// </summary>
internal sealed class StartSteps(IEnumerator start) : IEnumerator, IDisposable
{
    private readonly Stack<IEnumerator> nested = new([start]);

    public object? Current { get; private set; }

    public bool MoveNext()
    {
        var hasBegun = false;
        while (true)
        {
            var innermost = nested.Peek();
            if (innermost.MoveNext())
            {
                Current = innermost.Current;
                if (Current is not IEnumerator inner || inner is IPending)
                {
                    return true;
                }

                nested.Push(inner);
                hasBegun = true;
                continue;
            }

            // What came last was waited for already.
            Current = null;
            if (innermost == start)
            {
                return false;
            }

            End(nested.Pop());
            if (hasBegun)
            {
                // One that had nothing to do takes a frame all the same, so that asking again and again can't hang the game.
                return true;
            }
        }
    }

    public void Reset() => throw new NotSupportedException();

    public void Dispose()
    {
        while (nested.TryPop(out var steps))
        {
            End(steps);
        }
    }

    private static void End(IEnumerator steps) => (steps as IDisposable)?.Dispose();
}
