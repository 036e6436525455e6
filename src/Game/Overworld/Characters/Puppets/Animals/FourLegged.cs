/*
 * Builds an animal as a chain of joints (figure, ground, hips, trunk, chest, head) on which
 * pictures, legs, ears and bones are hung. The constructor does this in a fixed order: legs come
 * before bones, since the front paws carry the hand bones. Without legs it is a portrait, which
 * has no shadow, sits up and does not incline. Afterwards LookTo in Body calls Incline, and Settle
 * bends the legs and swings the ears collected here.
 */
namespace Pelorin.Overworld;

/// <summary>A dog, a cat, or somebody smaller.</summary>
internal sealed partial class FourLegged : Body
{
    private const float DegreesOfIncline = 17;

    /// <summary>Those that hang down lie over the head, at least the near one; others stand behind it.</summary>
    private static readonly (string Picture, int Order)[] Ears =
        [("ear-far", 41), ("ear-near", 46), ("ear-up-far", 40), ("ear-up-near", 41)];

    /// <summary>
    /// Null if built without legs, which is how AddBones and Incline tell a portrait.
    /// </summary>
    private readonly PuppetPart? shadow;

    /// <summary>The floor, as far as it is seen to rise or fall to the front.</summary>
    private readonly PuppetPart ground;

    private readonly PuppetPart hips;
    private readonly PuppetPart trunk;
    private readonly PuppetPart tail;
    private readonly PuppetPart head;

    private readonly SoundEnum? voice;

    public FourLegged(PuppetPart figure, bool hasLegs, SoundEnum? voice) : base(figure)
    {
        this.voice = voice;
        ground = figure.AddJoint("ground", Vector2.Zero);
        hips = ground.AddJoint("hips", figure.JointOf("body"));
        trunk = hips.AddJoint("trunk", hips.Joint);
        if (hasLegs)
        {
            shadow = figure.Hang("shadow", 0);
            // Fills Legs as near hind, far hind, near front, far front, the order that the indexed
            // properties rely on. Their phases are 0, 0.5, 0.25 and 0.75, so a walk sets down one
            // paw at a time.
            AddLegs(hips, "hind", 0);
            AddLegs(trunk, "front", 0.25f);
        }

        tail = trunk.Hang("tail", 5);
        trunk.Hang("body", 30);
        trunk.Hang("collar", 40);
        // Shares the joint of the trunk, so its place at rest is zero: Live overwrites
        // LocalPosition with the breath alone, and an offset here would be lost. The head hangs
        // from it and breathes along.
        Chest = trunk.AddJoint("chest", hips.Joint);
        head = Chest.AddJoint("neck", figure.JointOf("head"));
        head.Hang("head", 42);
        Face = new Face(head.Hang("eyes-open", 45, PartSide.Front), head.Hang("mouth-smile", 44, PartSide.Front), FaceLook.Animals);
        foreach (var (ear, order) in Ears)
        {
            if (head.Has(ear))
            {
                Danglers.Add(new Dangler(head.Hang(ear, order, PartSide.Front)));
            }
        }

        AddBones();
        if (!hasLegs)
        {
            SitUp();
        }
    }

    public override Face Face { get; }

    /// <summary>
    /// BuildPortrait moves the figure by minus this times the scale, to bring the point onto the
    /// node: at 1.5 that is 0.6 to the right.
    /// </summary>
    public override Vector2 Waist => new(-0.4f, hips.Joint.Y + 0.5f);

    protected override PuppetPart Chest { get; }

    private Leg FarHind => Legs[1];

    private Leg NearHind => Legs[0];

    private Leg NearFront => Legs[2];

    private Leg FarFront => Legs[3];

    protected override void Incline(Vector2 way)
    {
        if (shadow == null)
        {
            return;
        }

        shadow.LocalRotation = ground.LocalRotation = way.Y * DegreesOfIncline;
        foreach (var leg in Legs)
        {
            // Bend aims at places in the space of the figure, which turning the ground leaves
            // level. For a way.Y of 0.5 the turn is 8.5 degrees and the slope about 0.15, so paws
            // farther to the front are placed higher.
            leg.Slope = MathF.Tan(ground.LocalRotation * (MathF.PI / 180));
        }
    }

    /// <summary>Upright and without a tail, or it would look out beside the speech box, cut off.</summary>
    private void SitUp()
    {
        (trunk.LocalRotation, head.LocalRotation) = (50, -48);
        tail.Active = false;
    }

    private void AddBones()
    {
        var mouth = head.JointOf("mouth-smile") - head.Joint - new Vector2(0, 0.14f);
        // 23 lies just over the near leg (20 to 22) and under the body at 30; 13 does the same for
        // the far leg.
        AddBone(CharacterBoneType.RightHand, shadow == null ? trunk : NearFront.Foot, Vector2.Zero, 23);
        AddBone(CharacterBoneType.LeftHand, shadow == null ? trunk : FarFront.Foot, Vector2.Zero, 13);
        AddBone(CharacterBoneType.Head, head, new(0, 1.5f), 48);
        AddBone(CharacterBoneType.BetweenFeet, Figure, Vector2.Zero, 1);
        AddBone(CharacterBoneType.Hips, trunk, Vector2.Zero, 31);
        AddBone(CharacterBoneType.Chest, Chest, new(1.2f, 0.3f), 41);
        AddBone(CharacterBoneType.MouthLeft, head, mouth + new Vector2(-0.2f, 0), 47);
        AddBone(CharacterBoneType.MouthRight, head, mouth + new Vector2(0.2f, 0), 47);
    }

    /// <summary>The legs are drawn where the near one is; the far one stands a little before it.</summary>
    private void AddLegs(PuppetPart parent, string name, float phase)
    {
        const float halfWidth = 0.11f;
        var middle = parent.AddJoint(name, Figure.JointOf(name + "-thigh") + new Vector2(halfWidth, 0));
        AddLeg(middle, name, PartSide.Near, 20, phase);
        AddLeg(middle, name, PartSide.Far, 10, phase + 0.5f);
    }

    private void AddLeg(PuppetPart parent, string name, PartSide side, int order, float phase)
    {
        var thigh = parent.Hang(name + "-thigh", order, side);
        var shin = thigh.Hang(name + "-shin", order + 2);
        // In a hop both hind paws use 0.75 and both front ones 0, so each pair lands together.
        Legs.Add(new Leg(Figure, thigh, shin, shin.Hang(name + "-paw", order + 1), phase) { HopPhase = name == "hind" ? 0.75f : 0 });
    }
}
