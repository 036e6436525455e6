namespace Pelorin.Overworld;

/// <summary>How the parts of one kind of being hang together, and what it can do.</summary>
internal abstract class Body(PuppetPart figure)
{
    /// <summary>For clips: how far somebody has got from standing to walking.</summary>
    public static readonly Property<Body, float> StridingProperty = new(body => body.striding, (body, share) => body.striding = share);

    private const float BreathHeight = 0.012f;
    private const float BreathSeconds = 3.2f;

    /// <summary>Who looks straight to a side, at the viewer or away from him keeps the view that he is seen in.</summary>
    private const float TurnTolerance = 0.06f;

    /// <summary>Only the shadow, and a stool, lie lower.</summary>
    private const int BehindTheBody = 2;

    private readonly Dictionary<CharacterBoneType, Node> bones = [];
    private readonly List<(SortingGroup Place, int Order)> placesInFront = [];
    private float striding;
    private float breath = Runtime.Current.Random.Range(0, 1f);

    public PuppetPart Figure { get; } = figure;

    public abstract Face Face { get; }

    /// <summary>The middle of the edge at which its portrait ends, from the point on the floor.</summary>
    public abstract Vector2 Waist { get; }

    protected List<Leg> Legs { get; } = [];

    protected List<Dangler> Danglers { get; } = [];

    /// <summary>Rises and falls with the breath.</summary>
    protected abstract PuppetPart Chest { get; }

    public Node FindBone(CharacterBoneType type) => bones[type];

    /// <summary>The first state is what it does when nothing else is going on.</summary>
    public abstract void AddStates(Puppet puppet, Manner manner);

    /// <summary>For dialogues: every expression is a state, and stays until the next one.</summary>
    public void AddExpressions(Puppet puppet)
    {
        foreach (var expression in Enum.GetValues<NPCAnimationTrigger>())
        {
            puppet.Animations
                .AddState(expression.ToString(), Express(expression).Feel(Face, expression).AtEnd(puppet.Finish))
                .OnTrigger();
        }
    }

    protected abstract Clip Express(NPCAnimationTrigger expression);

    public void LookTo(Vector2 way, float scale)
    {
        if (MathF.Abs(way.Y) > TurnTolerance && Figure.IsAway != way.Y > 0)
        {
            Figure.Turn(away: way.Y > 0);
            foreach (var (place, order) in placesInFront)
            {
                place.Order = Figure.IsAway ? BehindTheBody : order;
            }
        }

        var isMirrored = MathF.Abs(way.X) > TurnTolerance ? way.X < 0 : Figure.LocalScale.X < 0;
        Figure.LocalScale = new(isMirrored ? -scale : scale, scale);
        Incline(way);
    }

    public virtual void Live(float seconds)
    {
        Face.Live(seconds);
        breath = (breath + seconds / BreathSeconds) % 1;
        Chest.LocalPosition = new(0, BreathHeight * MathF.Sin(breath * MathF.Tau));
    }

    /// <summary>Whoever is long stands with the front nearer to the viewer than the back, or farther away.</summary>
    protected virtual void Incline(Vector2 way)
    {
    }

    /// <summary>
    /// What is put there lies between the parts with lower and with higher numbers, as one thing. What is in the mouth or
    /// before the chest is hidden by whoever turns his back.
    /// </summary>
    protected void AddBone(CharacterBoneType type, PuppetPart part, Vector2 place, int order)
    {
        var group = new Node(type.ToString(), part) { LocalPosition = place }.Add(new SortingGroup { Order = order });
        AddBone(type, group);
        if (type is CharacterBoneType.Chest or CharacterBoneType.MouthLeft or CharacterBoneType.MouthRight)
        {
            placesInFront.Add((group, order));
        }
    }

    protected void AddBone(CharacterBoneType type, SortingGroup place) => bones[type] = place.Node;

    /// <summary>After everything has moved, feet find their places, and what hangs loosely follows.</summary>
    public void Settle(Gait gait, float phase, Vector2 stride, float seconds)
    {
        foreach (var leg in Legs)
        {
            leg.Step = striding > 0 ? gait.FootAt(phase + (gait.IsHop ? leg.HopPhase : leg.Phase), stride) * striding : default;
            leg.Bend();
        }

        foreach (var dangler in Danglers)
        {
            dangler.Swing(Figure, seconds);
        }
    }
}
