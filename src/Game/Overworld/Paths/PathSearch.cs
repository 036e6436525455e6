/*
 * Searches the waypoint graph for a way, with lengths measured by Ground.Distance. Run takes the
 * best open step, closes it and reaches its neighbours, until the goal is taken or nothing is
 * open. Steps link back to the one they came from, and Trace follows these links to build the
 * result. The open and closed collections keep their contents after a run, so each search needs
 * its own instance.
 */
using Path = Pelorin.Overworld.Paths.Path;

namespace Pelorin.Overworld;

/// <summary>Looks for the way from one waypoint to another: first where it is short so far, then where the goal is near.</summary>
internal sealed class PathSearch(Waypoint start, Waypoint end)
{
    /// <summary>
    /// The start can have a rest of 0, as it is alone in the list when it is taken.
    /// </summary>
    private readonly List<Step> open = [new(start, null, 0, 0)];
    private readonly HashSet<Waypoint> closed = [];

    public Path? Run()
    {
        while (open.Count > 0)
        {
            var step = TakeBest();
            closed.Add(step.Waypoint);
            // Tested when a step is taken, not when it is reached, so a shorter link to the goal
            // can still replace the first while it is open.
            if (step.Waypoint == end)
            {
                return new(Trace(step));
            }

            foreach (var neighbour in step.Waypoint.Neighbours)
            {
                // The start itself is not tested, so people can leave a blocked waypoint, while a
                // blocked goal elsewhere gives null.
                if (!neighbour.IsBlocked && !closed.Contains(neighbour))
                {
                    Reach(neighbour, step);
                }
            }
        }

        return null;
    }

    /// <summary>One that is no longer, and nearer to the goal.</summary>
    internal static int FindBest(IReadOnlyList<(float Cost, float Ahead)> steps)
    {
        var best = 0;
        for (var i = 1; i < steps.Count; i++)
        {
            // Both conditions must hold, and ties keep the earlier entry. Of (10, 5), (9, 6) and
            // (8, 4) the second is passed over, as 6 is not below 5, and the third wins.
            if (steps[i].Cost <= steps[best].Cost && steps[i].Ahead < steps[best].Ahead)
            {
                best = i;
            }
        }

        return best;
    }

    private Step TakeBest()
    {
        var index = FindBest(open.ConvertAll(static step => (step.Way + step.Rest, step.Rest)));
        var best = open[index];
        open.RemoveAt(index);
        return best;
    }

    /// <summary>
    /// A waypoint has at most one open step. If it is known with a way of 12 and now reached with
    /// 9, that step gets the new origin and length.
    /// </summary>
    private void Reach(Waypoint waypoint, Step from)
    {
        var way = from.Way + Ground.Distance(from.Waypoint.Position, waypoint.Position);
        var known = open.Find(step => step.Waypoint == waypoint);
        if (known == null)
        {
            open.Add(new(waypoint, from, way, Ground.Distance(waypoint.Position, end.Position)));
        }
        else if (way < known.Way)
        {
            (known.From, known.Way) = (from, way);
        }
    }

    private static List<Waypoint> Trace(Step last)
    {
        List<Waypoint> way = [];
        // The start has no From and is left out, so a search from a waypoint to itself gives an
        // empty path, not null.
        for (var step = last; step.From != null; step = step.From)
        {
            way.Add(step.Waypoint);
        }

        way.Reverse();
        return way;
    }

    /// <summary>
    /// Being a class, it can be changed by Reach while it lies in the open list.
    /// </summary>
    private sealed class Step(Waypoint waypoint, Step? from, float way, float rest)
    {
        public Waypoint Waypoint => waypoint;

        public Step? From { get; set; } = from;

        /// <summary>From the start to here.</summary>
        public float Way { get; set; } = way;

        /// <summary>From here to the goal, as the crow flies.</summary>
        public float Rest => rest;
    }
}
