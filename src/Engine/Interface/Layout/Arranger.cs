/*
 * Mark finds the outermost node that a change can affect and lets it wait; RunFrame or Finish
 * later takes it off the list and arranges it. Arrange settles the widths below that node before
 * the heights, since a height may depend on a width. Measure works from the children up, Place
 * from the parent down.
 */
namespace Vostrel.Engine.Interface;

/// <summary>
/// Runs the layout where it was marked, and only there: once a frame before drawing, or earlier for a node whose place
/// or size is read.
/// </summary>
public sealed class Arranger
{
    /// <summary>
    /// Arranging one node may mark another, so two could keep marking each other for ever. In
    /// RunFrame, what is left after these rounds waits for the next call.
    /// </summary>
    private const int MaximumRounds = 10;

    private readonly List<UiNode> waiting = [];
    private UiNode? current;

    internal Arranger()
    {
    }

    internal bool HasWork => waiting.Count > 0 && current == null;

    internal static bool IsArranged(UiNode node)
    {
        foreach (var component in node.ComponentList)
        {
            if (component is LayoutGroup or IFitsItself && component is { Enabled: true, IsAlive: true })
            {
                return true;
            }
        }

        return false;
    }

    internal void Mark(UiNode node)
    {
        // What arranging changes on its own top must not mark it again, or it would never settle.
        // One that already waits is not added twice.
        if (node.ActiveInHierarchy && FindTop(node) is { AwaitsLayout: false } top && top != current)
        {
            top.AwaitsLayout = true;
            waiting.Add(top);
            top.SpoilPlacement();
        }
    }

    /// <summary>Brings everything up to date that the node's rectangle depends on.</summary>
    internal void Finish(UiNode node)
    {
        // Takes the outermost waiting node first, because it may give the inner ones their size.
        for (var round = 0; round < MaximumRounds && FindWaiting(node) is { } top; round++)
        {
            Arrange(top);
        }
    }

    internal void RunFrame()
    {
        for (var round = 0; round < MaximumRounds && waiting.Count > 0; round++)
        {
            // A round takes as many nodes as waited when it began; those marked meanwhile come in
            // the next.
            for (var left = waiting.Count; left > 0 && waiting.Count > 0; left--)
            {
                Arrange(waiting[0]);
            }
        }
    }

    /// <summary>The outermost node that has to be arranged because of a change on this one, if any has.</summary>
    private static UiNode? FindTop(UiNode node)
    {
        var top = IsArranged(node) ? node : null;
        // Climbs while the parent has a group, as each may depend on its child's size. A text in a
        // row in a column leads to the column.
        while (node.Parent is UiNode parent && HasGroup(parent))
        {
            top = node = parent;
        }

        return top;
    }

    private static bool HasGroup(UiNode node) => node.Get<LayoutGroup>() is { Enabled: true };

    private static UiNode? FindWaiting(UiNode node)
    {
        UiNode? found = null;
        for (var next = node; next != null; next = next.Parent as UiNode)
        {
            if (next.AwaitsLayout)
            {
                found = next;
            }
        }

        return found;
    }

    private void Arrange(UiNode top)
    {
        // Off the list before anything else, so one that is inactive or fails is not tried again
        // until it is marked.
        waiting.Remove(top);
        top.AwaitsLayout = false;
        if (!top.ActiveInHierarchy)
        {
            return;
        }

        var outer = current;
        current = top;
        try
        {
            Measure(top, Axis.Horizontal);
            Place(top, Axis.Horizontal);
            Measure(top, Axis.Vertical);
            Place(top, Axis.Vertical);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"arranging \"{top}\"");
        }

        // Put back rather than cleared, in case this ran inside another arrangement.
        current = outer;
    }

    private static void Measure(UiNode node, Axis axis)
    {
        if (HasGroup(node))
        {
            // Children come first, since the group may ask for their wishes.
            foreach (var child in node.ChildList)
            {
                if (child is UiNode { ActiveInHierarchy: true } item && IsArranged(item))
                {
                    Measure(item, axis);
                }
            }
        }

        foreach (var component in node.ComponentList)
        {
            if (component is LayoutGroup { Enabled: true, IsAlive: true } group)
            {
                group.Measure(axis);
            }
        }
    }

    private static void Place(UiNode node, Axis axis)
    {
        // The node's own size comes first, because its groups share out that size.
        foreach (var component in node.ComponentList)
        {
            if (component is IFitsItself fitter && component is { Enabled: true, IsAlive: true })
            {
                fitter.Fit(axis);
            }
        }

        // Children of a node without a group are not visited: FindTop stops below such a parent,
        // so they wait on their own.
        if (!HasGroup(node))
        {
            return;
        }

        foreach (var component in node.ComponentList)
        {
            if (component is LayoutGroup { Enabled: true, IsAlive: true } group)
            {
                group.Place(axis);
            }
        }

        foreach (var child in node.ChildList)
        {
            if (child is UiNode { ActiveInHierarchy: true } item && IsArranged(item))
            {
                Place(item, axis);
            }
        }
    }
}
