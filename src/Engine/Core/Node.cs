using Vostrel.Engine.Logging;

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
    private bool active = true;

    public Node(string name = "", Node? parent = null)
    {
        Name = name;
        if (parent != null)
        {
            Parent = parent;
        }
    }

    public string Name { get; set; }

    /// <summary>False from the moment the node is destroyed, although its last callbacks come at the end of the frame.</summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>The scene of the node's root, or none while the node still sleeps.</summary>
    public Scene? Scene => scene;

    public IReadOnlyList<Node> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>The lists themselves, for loops in every frame that must not make garbage.</summary>
    internal List<Node> ChildList => children;

    internal List<Component> ComponentList => components;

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

    private void RefreshActivity()
    {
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

    private void SpreadActivity(bool value, List<Component> changed)
    {
        ActiveInHierarchy = value;
        changed.AddRange(components);
        foreach (var child in children)
        {
            if (child.active && child.ActiveInHierarchy != value)
            {
                child.SpreadActivity(value, changed);
            }
        }
    }

    internal void CollectActive(List<Component> batch)
    {
        if (!ActiveInHierarchy)
        {
            return;
        }

        batch.AddRange(components);
        foreach (var child in children)
        {
            child.CollectActive(batch);
        }
    }

    protected virtual void OnActivityChanged()
    {
    }

    public override string ToString() => parent == null ? Name : $"{parent}/{Name}";
}
