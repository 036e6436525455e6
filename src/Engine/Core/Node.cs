namespace Vostrel.Engine;

/// <summary>
/// One thing in the game: a name, a place, children, and the components that make it do something.
/// A new node sleeps until it is put into a scene, alone or below a node that is already there.
/// </summary>
public partial class Node
{
    private readonly List<Node> children = [];
    private readonly List<Component> components = [];
    private Node? parent;
    private Scene? scene;

    public Node(string name = "", Node? parent = null)
    {
        Name = name;
        if (parent != null)
        {
            Parent = parent;
        }
    }

    public string Name { get; set; }

    /// <summary>The scene of the node's root, or none while the node still sleeps.</summary>
    public Scene? Scene => scene;

    public IReadOnlyList<Node> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>The lists themselves, for loops in every frame that must not make garbage.</summary>
    internal List<Node> ChildList => children;

    internal List<Component> ComponentList => components;

    /// <summary>Setting keeps the local placement; see <see cref="SetParent"/> for the other way.</summary>
    public Node? Parent
    {
        get => parent;
        set => SetParent(value, keepWorldPlacement: false);
    }

    /// <summary>The place among the brothers and sisters; later ones are drawn above earlier ones.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            if (!siblings.Remove(this))
            {
                return;
            }

            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            OrderVersion.Increase();
            OnOrderChanged();
        }
    }

    private List<Node> Siblings => parent?.children ?? scene?.RootList ?? [this];

    public void MoveToFront() => SiblingIndex = int.MaxValue;

    public void MoveToBack() => SiblingIndex = 0;

    public void SetParent(Node? newParent, bool keepWorldPlacement)
    {
        if (newParent == parent || !IsAlive)
        {
            return;
        }

        if (newParent is { IsAlive: false } || newParent?.IsInside(this) == true)
        {
            throw new InvalidOperationException($"\"{Name}\" can't be put under \"{newParent.Name}\".");
        }

        var place = keepWorldPlacement ? WorldPlacement : default;
        var oldParent = parent;
        if (oldParent != null)
        {
            oldParent.children.Remove(this);
        }
        else
        {
            scene?.RootList.Remove(this);
        }

        parent = newParent;
        if (newParent != null)
        {
            newParent.children.Add(this);
            SetScene(newParent.scene);
        }
        else
        {
            scene?.RootList.Add(this);
        }

        InvalidatePlacement();
        if (keepWorldPlacement)
        {
            WorldPlacement = place;
        }

        OrderVersion.Increase();
        OnParentChanged();
        oldParent?.OnChildrenChanged();
        newParent?.OnChildrenChanged();
        RefreshActivity();
    }

    /// <summary>Puts a sleeping node into the scene that is being filled or shown, and wakes it.</summary>
    public Node Spawn()
    {
        Runtime.Current.Scenes.Receiving.Add(this);
        return this;
    }

    /// <summary>A root stays when the scene changes; on a child this does nothing.</summary>
    public void KeepAcrossScenes()
    {
        if (parent == null && IsAlive)
        {
            Runtime.Current.Scenes.Kept.Add(this);
        }
    }

    public bool IsInside(Node other)
    {
        for (var node = this; node != null; node = node.parent)
        {
            if (node == other)
            {
                return true;
            }
        }

        return false;
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    public T Add<T>(T component) where T : Component
    {
        if (!IsAlive)
        {
            throw new InvalidOperationException($"\"{Name}\" is destroyed and takes no {typeof(T).Name}.");
        }

        component.AttachTo(this);
        components.Add(component);
        if (ActiveInHierarchy && scene is { IsBeingBuilt: false })
        {
            component.WakeCreated();
            component.WakeActivated();
        }

        return component;
    }

    internal void Forget(Component component) => components.Remove(component);

    internal void EnterScene(Scene newScene)
    {
        if (scene == newScene)
        {
            return;
        }

        var leftUnwoken = scene is { IsBeingBuilt: true };
        scene?.RootList.Remove(this);
        newScene.RootList.Add(this);
        SetScene(newScene);
        OrderVersion.Increase();
        RefreshActivity();
        if (leftUnwoken && !newScene.IsBeingBuilt)
        {
            var batch = new List<Component>();
            CollectActive(batch);
            Wake(batch);
        }
    }

    private void SetScene(Scene? newScene)
    {
        if (scene == newScene)
        {
            return;
        }

        scene = newScene;
        foreach (var child in children)
        {
            child.SetScene(newScene);
        }
    }

    protected virtual void OnParentChanged()
    {
    }

    /// <summary>Called when children came, went or changed places: layouts listen here.</summary>
    protected virtual void OnChildrenChanged()
    {
    }

    private void OnOrderChanged() => parent?.OnChildrenChanged();

    public override string ToString() => parent == null ? Name : $"{parent}/{Name}";
}
