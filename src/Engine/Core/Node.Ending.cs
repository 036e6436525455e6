namespace Vostrel.Engine;

/// <summary>How nodes leave the game.</summary>
public partial class Node
{
    /// <summary>False from the moment the node is destroyed, although its last callbacks come at the end of the frame.</summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>Destroys the node and all below it. Its last callbacks come at the end of the frame.</summary>
    public void Destroy()
    {
        if (!IsAlive)
        {
            return;
        }

        var oldParent = parent;
        Siblings.Remove(this);
        parent = null;
        var runtime = Runtime.CurrentOrNone;
        Die(runtime);
        runtime?.Graveyard.Bury(this);
        OrderVersion.Increase();
        oldParent?.OnChildrenChanged();
    }

    public void DestroyAfter(float seconds) => Runtime.Current.Graveyard.DestroyAfter(this, seconds);

    public void DestroyChildren()
    {
        for (var i = children.Count - 1; i >= 0; i--)
        {
            if (i < children.Count)
            {
                children[i].Destroy();
            }
        }
    }

    internal void RunLastCallbacks()
    {
        foreach (var component in components.ToArray())
        {
            component.RunLastCallbacks();
        }

        foreach (var child in children.ToArray())
        {
            child.RunLastCallbacks();
        }
    }

    private void Die(Runtime? runtime)
    {
        IsAlive = false;
        ActiveInHierarchy = false;
        foreach (var component in components)
        {
            component.LeaveGame(runtime);
        }

        foreach (var child in children)
        {
            child.Die(runtime);
        }
    }
}
