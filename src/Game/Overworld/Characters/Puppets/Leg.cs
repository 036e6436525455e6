namespace Pelorin.Overworld;

/// <summary>Bends so that its foot is where it should be, whatever the body does.</summary>
internal sealed class Leg
{
    /// <summary>For clips.</summary>
    public static readonly Property<Leg, Vector2> PlaceProperty = new(leg => leg.Place, (leg, place) => leg.Place = place);

    /// <summary>For clips.</summary>
    public static readonly Property<Leg, float> TiltProperty = new(leg => leg.Tilt, (leg, tilt) => leg.Tilt = tilt);

    /// <summary>A leg that points at the viewer looks longer.</summary>
    private const float MostStretch = 1.12f;

    private readonly PuppetPart figure;
    private readonly Vector2 footRest;
    private readonly float upperLength;
    private readonly float lowerLength;
    private readonly float kneeSide;

    /// <param name="figure">The whole figure.</param>
    /// <param name="thigh">What turns about the hip.</param>
    /// <param name="shin">What turns about the knee.</param>
    /// <param name="foot">What turns about the ankle.</param>
    /// <param name="phase">When it comes down, as a share of a walking cycle.</param>
    /// <param name="kneeSide">1 if the knee bends to the front, -1 if to the back.</param>
    public Leg(PuppetPart figure, PuppetPart thigh, PuppetPart shin, PuppetPart foot, float phase, int kneeSide = 1)
    {
        (this.figure, Thigh, Shin, Foot, Phase, this.kneeSide) = (figure, thigh, shin, foot, phase, kneeSide);
        upperLength = shin.LocalPosition.Length();
        lowerLength = foot.LocalPosition.Length();
        footRest = shin.LocalPosition + foot.LocalPosition;
    }

    public PuppetPart Thigh { get; }

    public PuppetPart Shin { get; }

    public PuppetPart Foot { get; }

    /// <summary>How far the foot is from where it stands at rest.</summary>
    public Vector2 Place { get; set; }

    /// <summary>Degrees by which the toes are lifted.</summary>
    public float Tilt { get; set; }

    public float Phase { get; }

    /// <summary>The same for those that hop.</summary>
    public float HopPhase { get; init; }

    /// <summary>How much higher the floor is seen for each unit to the front.</summary>
    public float Slope { get; set; }

    /// <summary>What a step adds to the place and the tilt.</summary>
    public FootPose Step { get; set; }

    private Vector2 HipAtRest => ((PuppetPart)Thigh.Parent!).Joint + Thigh.LocalPosition;

    public void Bend()
    {
        var stand = HipAtRest + footRest;
        var way = stand + new Vector2(0, stand.X * Slope) + Place + Step.Place - figure.ToLocal(Thigh.Position);
        var length = way.Length();
        var stretch = Math.Clamp(length / (upperLength + lowerLength), 1, MostStretch);
        var (upper, lower) = (upperLength * stretch, lowerLength * stretch);
        length = Math.Clamp(length, Math.Abs(upper - lower) + 0.01f, upper + lower - 0.001f);
        var straight = Degrees(MathF.Atan2(way.X, -way.Y));
        var atHip = Degrees(MathF.Acos((upper * upper + length * length - lower * lower) / (2 * upper * length)));
        var atKnee = 180 - Degrees(MathF.Acos((upper * upper + lower * lower - length * length) / (2 * upper * lower)));
        var thigh = straight + kneeSide * atHip;
        Thigh.LocalScale = new(stretch);
        Thigh.LocalRotation = thigh - (Thigh.Parent!.Rotation - figure.Rotation);
        Shin.LocalRotation = -kneeSide * atKnee;
        Foot.LocalRotation = Tilt + Step.Tilt - (thigh - kneeSide * atKnee);
    }

    private static float Degrees(float radians) => radians * (180 / MathF.PI);
}
