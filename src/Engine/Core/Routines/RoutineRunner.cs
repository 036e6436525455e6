using System.Collections;

namespace Vostrel.Engine;

/// <summary>Steps all routines of the game once a frame, in the order in which they were started.</summary>
public sealed class RoutineRunner(Clock clock)
{
    private readonly List<Routine> routines = [];

    /// <summary>How many are on their way.</summary>
    public int Count => routines.Count;

    internal Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        routines.Add(routine);
        owner.Remember(routine);
        routine.Step(clock);
        return routine;
    }

    internal void RunFrame()
    {
        for (int i = 0, count = routines.Count; i < count; i++)
        {
            if (!routines[i].WaitsForEndOfFrame)
            {
                routines[i].Advance(clock);
            }
        }
    }

    internal void RunEndOfFrame()
    {
        for (int i = 0, count = routines.Count; i < count; i++)
        {
            if (routines[i] is { WaitsForEndOfFrame: true, IsRunning: true } routine)
            {
                routine.Step(clock);
            }
        }

        routines.RemoveAll(static routine => routine.IsFinished);
    }
}
