/*
 * Finds components and nodes by type, name or path, on a node, above it or below it. Searches
 * downwards are depth first, a node before its children, and those that leave out inactive nodes
 * turn back at the first one, since nothing below it can be active. A tree not yet in a scene
 * counts as inactive throughout, so there includeInactive must be true to find anything.
 */
namespace Vostrel.Engine;

public partial class Node
{
    /// <summary>The first component of that type on this node itself.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            // T may be an interface too. Components no longer alive are passed over even while
            // they are still in the list.
            if (component is T found && component.IsAlive)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>
    /// On a destroyed node that has no such component, Add throws.
    /// </summary>
    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>
    /// Starts at this node itself and doesn't ask whether the ancestors are active.
    /// </summary>
    public T? GetInAncestors<T>() where T : class => Get<T>() ?? parent?.GetInAncestors<T>();

    /// <summary>The first one on this node or below it, depth first.</summary>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy)
        {
            return null;
        }

        if (Get<T>() is { } own)
        {
            return own;
        }

        foreach (var child in children)
        {
            if (child.GetInChildren<T>(includeInactive) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    public List<T> GetAll<T>() where T : class => components.Where(component => component.IsAlive).OfType<T>().ToList();

    public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        CollectInChildren(found, includeInactive);
        return found;
    }

    /// <summary>
    /// Appends to the caller's list, so one list can gather the finds of several trees.
    /// </summary>
    internal void CollectInChildren<T>(List<T> found, bool includeInactive) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy)
        {
            return;
        }

        foreach (var component in components)
        {
            if (component is T match && component.IsAlive)
            {
                found.Add(match);
            }
        }

        foreach (var child in children)
        {
            child.CollectInChildren(found, includeInactive);
        }
    }

    /// <summary>The child with that name, or a deeper one by a path such as "Frame/Title".</summary>
    public Node? FindChild(string path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        // "Frame/Title" looks for "Frame" here, then for "Title" below it. Only the first child of
        // a name is followed: a second "Frame" is not tried when the first has no "Title".
        var child = children.Find(candidate => candidate.Name == name);
        return slash < 0 ? child : child?.FindChild(path[(slash + 1)..]);
    }

    /// <summary>The first node of that name here or below, depth first.</summary>
    public Node? FindInChildren(string name, bool includeInactive = true)
    {
        if (!includeInactive && !ActiveInHierarchy)
        {
            return null;
        }

        if (Name == name)
        {
            return this;
        }

        foreach (var child in children)
        {
            if (child.FindInChildren(name, includeInactive) is { } found)
            {
                return found;
            }
        }

        return null;
    }
}
