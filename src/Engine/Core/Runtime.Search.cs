namespace Vostrel.Engine;

public sealed partial class Runtime
{
    /// <summary>The first active component of a type, in all scenes. For what is asked every frame use <see cref="Active{T}"/>.</summary>
    public T? Find<T>() where T : class
    {
        foreach (var scene in Scenes.All)
        {
            foreach (var root in scene.RootList)
            {
                if (root.GetInChildren<T>() is { } found)
                {
                    return found;
                }
            }
        }

        return null;
    }

    public List<T> FindAll<T>() where T : class
    {
        var found = new List<T>();
        foreach (var scene in Scenes.All)
        {
            foreach (var root in scene.RootList)
            {
                root.CollectInChildren(found, includeInactive: false);
            }
        }

        return found;
    }

    /// <summary>The first active node of that name, in all scenes.</summary>
    public Node? FindNode(string name)
    {
        foreach (var scene in Scenes.All)
        {
            foreach (var root in scene.RootList)
            {
                if (root.FindInChildren(name, includeInactive: false) is { } found)
                {
                    return found;
                }
            }
        }

        return null;
    }

    /// <summary>The active components of a tracked type, without a search.</summary>
    public ActiveSet<T> Active<T>() where T : class => ActiveComponents.Of<T>();
}
