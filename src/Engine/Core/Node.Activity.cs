/*
 * Keeps ActiveInHierarchy in step with the node's own flag, its life, its scene and its parent,
 * and tells the components when it changes. The Active setter, SetParent and EnterScene all lead
 * to RefreshActivity. That marks the whole branch first and calls components only afterwards, so a
 * callback finds every node of the branch in its new state. In a scene still being built the flags
 * change, but nobody is woken.
 */
namespace Vostrel.Engine;

/// <summary>Nodes that are awake and asleep, and who hears of it.</summary>
public partial class Node
{
    private bool active = true;

    /// <summary>Whether this node and all its ancestors are active and in a scene.</summary>
    public bool ActiveInHierarchy { get; private set; }

    public bool Active
    {
        get => active;
        set
        {
            if (active == value || !IsAlive)
            {
                return;
            }

            active = value;
            RefreshActivity();
        }
    }

    protected virtual void OnActivityChanged()
    {
    }

    /// <summary>All "created" come before the first "activated", parents first.</summary>
    internal static void Wake(List<Component> batch)
    {
        foreach (var component in batch)
        {
            component.WakeCreated();
        }

        foreach (var component in batch)
        {
            component.WakeActivated();
        }
    }

    internal void CollectActive(List<Component> batch)
    {
        if (!ActiveInHierarchy)
        {
            return;
        }

        // Parents enter the batch before their children, and Wake keeps that order.
        batch.AddRange(components);
        foreach (var child in children)
        {
            child.CollectActive(batch);
        }
    }

    private void RefreshActivity()
    {
        // The parent's state already sums up all ancestors, so one level is enough to look at.
        var shouldBeActive = active && IsAlive && scene != null && (parent == null || parent.ActiveInHierarchy);
        if (shouldBeActive == ActiveInHierarchy)
        {
            return;
        }

        var changed = ComponentBatch.Rent();
        SpreadActivity(shouldBeActive, changed);
        OnActivityChanged();
        parent?.OnChildrenChanged();
        if (!shouldBeActive)
        {
            foreach (var component in changed)
            {
                component.FallAsleep();
            }
        }
        else if (scene is { IsBeingBuilt: false })
        {
            Wake(changed);
        }

        ComponentBatch.Return(changed);
    }

    private void SpreadActivity(bool value, List<Component> changed)
    {
        ActiveInHierarchy = value;
        changed.AddRange(components);
        foreach (var child in children)
        {
            // A child switched off itself keeps its branch asleep when the parent wakes; one that
            // already has the value is not reported twice.
            if (child.active && child.ActiveInHierarchy != value)
            {
                child.SpreadActivity(value, changed);
            }
        }
    }
}
