namespace Vostrel.Engine;

/// <summary>A set of root nodes that are made and destroyed together.</summary>
public sealed class Scene
{
    internal Scene(string name, int number)
    {
        Name = name;
        Number = number;
    }

    public string Name { get; }

    public int Number { get; }

    /// <summary>False until all its nodes were created and activated.</summary>
    public bool IsLoaded { get; internal set; }

    public IReadOnlyList<Node> Roots => RootList;

    internal List<Node> RootList { get; } = [];

    /// <summary>While this holds, nodes only take their places; they wake together once the scene stands.</summary>
    internal bool IsBeingBuilt { get; private set; }

    /// <summary>Makes the node a root of this scene, whichever scene it was in before.</summary>
    public void Add(Node root)
    {
        if (root.Parent != null)
        {
            throw new InvalidOperationException($"\"{root.Name}\" has a parent and can't be the root of a scene.");
        }

        root.EnterScene(this);
    }

    internal void Build(Action<Scene> builder)
    {
        IsBeingBuilt = true;
        try
        {
            builder(this);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"building scene \"{Name}\"");
        }

        IsBeingBuilt = false;
        var batch = new List<Component>();
        foreach (var root in RootList)
        {
            root.CollectActive(batch);
        }

        Node.Wake([.. batch.OrderBy(component => component.CallOrder)]);
    }

    internal void DestroyAll()
    {
        while (RootList.Count > 0)
        {
            RootList[^1].Destroy();
        }

        IsLoaded = false;
    }
}
