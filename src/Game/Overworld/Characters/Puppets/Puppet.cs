namespace Pelorin.Overworld;

/// <summary>
/// A character made of parts, held at the point on the floor where it stands. What it does are the states of its
/// animations; it finds out by itself how fast it walks, and keeps its feet on the floor.
/// </summary>
public sealed class Puppet : Component, IUpdating, ILateUpdating
{
    /// <summary>People who stand beside each other would sway in step otherwise.</summary>
    private readonly float idleSpeed = Runtime.Random.Range(0.8f, 1.2f);

    private readonly Body body;
    private readonly Manner manner;
    private readonly Pace pace = new();
    private Vector2 way;
    private float phase;

    internal Puppet(Body body, Manner manner)
    {
        (this.body, this.manner) = (body, manner);
        Heading = 180;
    }

    /// <summary>A foot comes down.</summary>
    public event Action? Stepped;

    /// <summary>An animation makes a sound, named as in <see cref="SoundEnum"/>.</summary>
    public event Action<string>? Sounded;

    /// <summary>An expression of a portrait has been played.</summary>
    public event Action? Finished;

    /// <summary>Its states are what the character can do; each has a trigger of the same name.</summary>
    public AnimationMachine Animations { get; } = new() { BlendSeconds = 0.2f };

    public Face Face => body.Face;

    /// <summary>An easy walk, in units of the world a second.</summary>
    public float WalkingSpeed => manner.Walking.Stride * manner.Scale / manner.Walking.Seconds;

    /// <summary>Degrees on the floor, see <see cref="Overworld.Heading"/>.</summary>
    public float Heading
    {
        get;
        set
        {
            field = value;
            way = Overworld.Heading.ToScreen(value);
            body.LookTo(way, manner.Scale);
        }
    }

    private bool IsOnItsWay => Animations.CurrentState is CharacterStates.Walk or CharacterStates.Run;

    private Gait Gait => Animations.CurrentState == CharacterStates.Run ? manner.Running : manner.Walking;

    /// <summary>Things that are put there go along with the character.</summary>
    public Node FindBone(CharacterBoneType type) => body.FindBone(type);

    /// <summary>For a portrait: makes a face, and what goes with it.</summary>
    public void Show(NPCAnimationTrigger expression) => Animations.Play(expression.ToString());

    public void Update()
    {
        pace.Measure(Node.Position, way.Length() * manner.Scale, Gait, Clock.Delta);
        Animations.Speed = IsOnItsWay ? pace.StepSpeed : Animations.CurrentState == CharacterStates.Idle ? idleSpeed : 1;
    }

    public void LateUpdate()
    {
        if (IsOnItsWay)
        {
            phase = Animations.Progress;
        }

        body.Live(Clock.Delta);
        body.Settle(Gait, phase, way with { X = MathF.Abs(way.X) } * (Gait.Stride * pace.StrideScale), Clock.Delta);
    }

    internal void Step() => Stepped?.Invoke();

    internal void Finish() => Finished?.Invoke();

    internal void Sound(string name) => Sounded?.Invoke(name);
}
