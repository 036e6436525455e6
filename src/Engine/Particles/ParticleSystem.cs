namespace Vostrel.Engine.Particles;

/// <summary>
/// Sends out many small pictures that fly, turn, change and vanish. All lengths are in units of the world, on a
/// <see cref="UiNode"/> too, where one stands for 100 units of the interface. Systems on nodes below belong to it: they
/// play and stop with it. <see cref="Drawable.Color"/> tints everything that is in the air.
/// </summary>
[Tracked]
public sealed partial class ParticleSystem : Drawable
{
    private readonly ParticleEmitter emitter;
    private readonly ParticleSwarm swarm;
    private bool isAwaited;
    private Vector2 lastPlace;
    private Vector2 movement;
    private float frameSeconds;

    public ParticleSystem()
    {
        emitter = new(this);
        swarm = new(this);
    }

    /// <summary>
    /// Once for every time it was played, when nothing is left and nothing more will come, here and below. Not raised when
    /// its node is switched off: that ends everything at once.
    /// </summary>
    public event Action? Stopped;

    /// <summary>One of them for each particle.</summary>
    public IReadOnlyList<Sprite?> Sprites { get; set; } = [];

    /// <summary>Seconds in which particles come.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Starts again and again until it is stopped.</summary>
    public bool Loops { get; set; }

    public bool PlaysWhenActivated { get; set; } = true;

    public float SimulationSpeed { get; set; } = 1;

    /// <summary>Particles stay where they are when the node moves on, as a trail does.</summary>
    public bool StaysBehind { get; set; }

    /// <summary>While this is off time goes on, but nothing comes.</summary>
    public bool Emits { get; set; } = true;

    public ParticleBurst Burst { get; set; }

    public ParticleBurst SecondBurst { get; set; }

    public float RatePerSecond { get; set; }

    /// <summary>For each unit that the node moves.</summary>
    public float RatePerUnit { get; set; }

    public EmissionShape Shape { get; set; } = EmissionShape.Point;

    public FloatRange Lifetime { get; set; } = 1;

    public FloatRange Speed { get; set; } = 1;

    /// <summary>Of the longer side of the picture.</summary>
    public FloatRange Size { get; set; } = 0.5f;

    /// <summary>Degrees at birth.</summary>
    public FloatRange Angle { get; set; }

    /// <summary>Degrees a second.</summary>
    public FloatRange Spin { get; set; }

    /// <summary>A gradient runs through while the system does.</summary>
    public ParticleColor StartColor { get; set; } = Color.White;

    /// <summary>Laid over the first colour while a particle lives.</summary>
    public ParticleColor ColorOverLife { get; set; } = Color.White;

    /// <summary>1 pulls as on earth.</summary>
    public float Gravity { get; set; }

    /// <summary>How fast the air slows them down: at 1 about a third of the speed is left after a second.</summary>
    public float Drag { get; set; }

    /// <summary>The parts of its size that a particle has when it comes and when it goes.</summary>
    public (float AtBirth, float AtDeath) Growth { get; set; } = (1, 1);

    public Ease GrowthEase { get; set; } = Ease.OutQuad;

    /// <summary>Something is in the air or still to come, here or below.</summary>
    public bool IsPlaying { get; private set; }

    public int ParticleCount => swarm.Count;

    public override Rectangle Bounds => swarm.Count == 0
        ? new(Node.Position, Vector2.Zero)
        : swarm.Bounds.TransformedBounds(ToWorld);

    protected internal override int Look => swarm.Count == 0 ? 0 : Clock.Frame;

    internal RandomSource Random => Runtime.Random;

    /// <summary>
    /// With all below. One that is still sending out particles just goes on; one that is not active begins once it is.
    /// </summary>
    public void Play()
    {
        PlayAlone();
        ForEachBelow(Node, static system => system.PlayAlone());
    }

    /// <summary>Nothing more comes, here and below; what is in the air flies on.</summary>
    public void Stop()
    {
        StopAlone();
        ForEachBelow(Node, static system => system.StopAlone());
    }

    /// <summary>Takes everything out of the air, here and below.</summary>
    public void Clear()
    {
        swarm.Clear();
        ForEachBelow(Node, static system => system.swarm.Clear());
    }

    public void StopAndClear()
    {
        Stop();
        Clear();
    }

    public override void Draw(Painter painter) => swarm.Draw(painter, ToWorld);

    protected internal override void Activated()
    {
        if (PlaysWhenActivated || isAwaited)
        {
            PlayAlone();
        }
    }

    protected internal override void Deactivated()
    {
        emitter.Stop();
        swarm.Clear();
        IsPlaying = false;
    }

    internal void RunFrame(Clock clock)
    {
        if (!IsPlaying || !HasStarted)
        {
            return;
        }

        frameSeconds = clock.Delta * SimulationSpeed;
        movement = Node.Position - lastPlace;
        lastPlace = Node.Position;
        swarm.Move(frameSeconds);
        emitter.Advance(frameSeconds, movement.Length());
        if (!emitter.IsRunning && swarm.Count == 0 && !IsAnyPlayingBelow(Node))
        {
            IsPlaying = false;
            RaiseStopped();
        }
    }

    private void PlayAlone()
    {
        isAwaited = !IsActive;
        if (isAwaited)
        {
            return;
        }

        IsPlaying = true;
        if (!emitter.IsRunning)
        {
            emitter.Start();
            lastPlace = Node.Position;
        }
    }

    private void StopAlone()
    {
        isAwaited = false;
        emitter.Stop();
    }

    private static bool IsAnyPlayingBelow(Node node)
    {
        foreach (var child in node.ChildList)
        {
            if (child.ActiveInHierarchy && (child.Get<ParticleSystem>() is { IsPlaying: true } || IsAnyPlayingBelow(child)))
            {
                return true;
            }
        }

        return false;
    }

    private static void ForEachBelow(Node node, Action<ParticleSystem> action)
    {
        foreach (var child in node.ChildList)
        {
            if (child.Get<ParticleSystem>() is { } system)
            {
                action(system);
            }

            ForEachBelow(child, action);
        }
    }

    private void RaiseStopped()
    {
        try
        {
            Stopped?.Invoke();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"the end of the particles on \"{Node.Name}\"");
        }
    }
}
