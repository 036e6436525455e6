using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Vostrel.Engine;

/// <summary>
/// One ability of a node. The callbacks come in this order: created (once), activated (each time), started (once,
/// in the next frame at the latest), updates, deactivated, destroyed. Those that want to be called every frame
/// implement <see cref="IUpdating"/> or <see cref="ILateUpdating"/>.
/// </summary>
public abstract class Component
{
    private readonly ComponentKind kind;
    private readonly int[] places;
    private List<Routine>? routines;
    private Node? node;
    private bool enabled = true;
    private bool wasCreated;
    private bool isActivated;
    private bool owesDeactivated;

    protected Component()
    {
        kind = ComponentKind.Of(GetType());
        places = kind.MakePlaces();
    }

    [AllowNull]
    public Node Node => node ?? throw new InvalidOperationException($"{GetType().Name} is on no node yet.");

    public bool IsAlive { get; private set; } = true;

    /// <summary>Both switched on itself and on a node that is active in the hierarchy.</summary>
    public bool IsActive => isActivated;

    internal bool HasStarted { get; private set; }

    internal int CallOrder => kind.Order;

    protected static Runtime Runtime => Runtime.Current;

    protected static Clock Clock => Runtime.Current.Clock;

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
            {
                return;
            }

            enabled = value;
            if (!enabled)
            {
                Deactivate();
            }
            else if (node is { ActiveInHierarchy: true, Scene.IsBeingBuilt: false })
            {
                WakeActivated();
            }
        }
    }

    protected internal virtual void Created()
    {
    }

    protected internal virtual void Activated()
    {
    }

    protected internal virtual void Started()
    {
    }

    protected internal virtual void Deactivated()
    {
    }

    protected internal virtual void Destroyed()
    {
    }

    /// <summary>The program was minimised (true) or came back (false).</summary>
    protected internal virtual void Paused(bool paused)
    {
    }

    protected internal virtual void FocusGained()
    {
    }

    /// <summary>The last call before the process ends: what must be kept is written here.</summary>
    protected internal virtual void Quitting()
    {
    }

    /// <summary>Runs an iterator a step a frame. Its first step runs inside this call.</summary>
    public Routine Run(IEnumerator steps)
    {
        if (node is not { ActiveInHierarchy: true } || !IsAlive)
        {
            Log.Error($"{GetType().Name} on \"{node?.Name}\" is not active: its routine does not run.");
            return Routine.Ended(steps);
        }

        return Runtime.Current.Routines.Start(this, steps);
    }

    public void StopRoutines()
    {
        if (routines == null)
        {
            return;
        }

        for (var i = routines.Count - 1; i >= 0; i--)
        {
            if (i < routines.Count)
            {
                routines[i].Stop();
            }
        }
    }

    internal void Remember(Routine routine) => (routines ??= []).Add(routine);

    internal void Forget(Routine routine) => routines?.Remove(routine);

    /// <summary>Takes this one component away from its node.</summary>
    public void Destroy()
    {
        if (!IsAlive)
        {
            return;
        }

        var runtime = Runtime.CurrentOrNone;
        LeaveGame(runtime);
        node?.Forget(this);
        runtime?.Graveyard.Bury(this);
    }

    internal void AttachTo(Node owner)
    {
        if (node != null)
        {
            throw new InvalidOperationException($"{GetType().Name} is already on \"{node.Name}\".");
        }

        node = owner;
    }

    internal void WakeCreated()
    {
        if (wasCreated || !IsAlive || !node!.ActiveInHierarchy)
        {
            return;
        }

        wasCreated = true;
        Guarded.Call(this, Callback.Created);
    }

    internal void WakeActivated()
    {
        if (isActivated || !wasCreated || !enabled || !IsAlive || !node!.ActiveInHierarchy)
        {
            return;
        }

        isActivated = true;
        var runtime = Runtime.Current;
        runtime.ActiveComponents.Add(this, kind, places);
        if (!HasStarted)
        {
            runtime.Starts.Add(this);
        }

        Guarded.Call(this, Callback.Activated);
    }

    /// <summary>The node is no longer active: other than switching off this component alone, that ends its routines.</summary>
    internal void FallAsleep()
    {
        if (node!.ActiveInHierarchy)
        {
            return;
        }

        StopRoutines();
        Deactivate();
    }

    private void Deactivate()
    {
        if (!isActivated)
        {
            return;
        }

        isActivated = false;
        Runtime.Current.ActiveComponents.Remove(kind, places);
        Guarded.Call(this, Callback.Deactivated);
    }

    internal void RunStarted()
    {
        if (!HasStarted && isActivated && IsAlive)
        {
            HasStarted = true;
            Guarded.Call(this, Callback.Started);
        }
    }

    internal void LeaveGame(Runtime? runtime)
    {
        if (!IsAlive)
        {
            return;
        }

        IsAlive = false;
        StopRoutines();
        if (isActivated)
        {
            isActivated = false;
            owesDeactivated = true;
            runtime?.ActiveComponents.Remove(kind, places);
        }
    }

    internal void RunLastCallbacks()
    {
        if (owesDeactivated)
        {
            owesDeactivated = false;
            Guarded.Call(this, Callback.Deactivated);
        }

        if (wasCreated)
        {
            wasCreated = false;
            Guarded.Call(this, Callback.Destroyed);
        }
    }

    internal bool HearsOfTheProgram => wasCreated && IsAlive;
}
