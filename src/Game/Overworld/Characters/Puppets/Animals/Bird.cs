/*
 * Builds a bird out of jointed parts and describes its movements as keyframed clips. The
 * constructor must make the joints, the face and the legs first, because the bones and all clips
 * refer to them. AddStates then gives the puppet its named states, while Express supplies single
 * clips for dialogues, partly the same ones. The hips carry legs and trunk, so moving them shifts
 * the whole bird, whereas turning the trunk leaves the legs alone.
 */
namespace Pelorin.Overworld;

internal sealed class Bird : Body
{
    private const string Idle = CharacterStates.Idle;

    private readonly PuppetPart hips;
    private readonly PuppetPart trunk;
    private readonly PuppetPart tail;
    private readonly PuppetPart wing;
    private readonly PuppetPart farWing;
    private readonly PuppetPart head;

    public Bird(PuppetPart figure, bool hasLegs) : base(figure)
    {
        hips = figure.AddJoint("hips", figure.JointOf("body"));
        // A bird without legs gets no shadow either. Its list of legs stays empty, so the loop in
        // Flap has nothing to move.
        if (hasLegs)
        {
            figure.Hang("shadow", 0);
            Legs.AddRange([MakeLeg(PartSide.Near, 20), MakeLeg(PartSide.Far, 10)]);
        }

        // Trunk and hips share one joint: the hips are moved up and down, the trunk is turned
        // about the same point.
        trunk = hips.AddJoint("trunk", hips.Joint);
        farWing = trunk.Hang("wing", 8);
        tail = trunk.Hang("tail", 15);
        trunk.Hang("body", 30);
        wing = trunk.Hang("wing", 40);
        Chest = trunk.AddJoint("chest", hips.Joint);
        head = Chest.AddJoint("neck", figure.JointOf("head"));
        head.Hang("head", 50);
        Face = new Face(head.Hang("eyes-open", 51, PartSide.Front), head.Hang("mouth-smile", 52, PartSide.Front), FaceLook.Animals);
        AddBones();
    }

    public override Face Face { get; }

    public override Vector2 Waist => hips.Joint;

    protected override PuppetPart Chest { get; }

    /// <summary>
    /// The further idles are named by replacing the last character of Idle with 2 or 3, so that
    /// name has to end in a one-character number. CharacterTemplate counts the idles by how their
    /// names begin. Clips that don't loop name Idle as the state to follow.
    /// </summary>
    public override void AddStates(Puppet puppet, Manner manner) => puppet.Animations
        .AddState(Idle, Stand()).OnTrigger()
        .AddState(Idle[..^1] + 2, Preen(), Idle).OnTrigger()
        .AddState(Idle[..^1] + 3, Dance(), Idle).OnTrigger()
        .AddState(CharacterStates.Walk, Hop(manner.Walking, 0)).OnTrigger()
        .AddState(CharacterStates.Run, Hop(manner.Running, 70)).OnTrigger()
        .AddState(CharacterStates.Talk, Talk()).OnTrigger()
        .AddState(CharacterStates.Wave, Flap(1, 0), Idle).OnTrigger()
        .AddState(CharacterStates.Jump, Flap(1.2f, 0.7f), Idle).OnTrigger()
        .AddState(CharacterStates.Sad, FeelSad(), Idle).OnTrigger()
        .AddState(CharacterStates.Sleep, Sleep()).OnTrigger();

    /// <summary>
    /// Flap(1, 0) beats the wings without leaving the ground. The thoughtful clip ends with the
    /// head at 16 degrees, not at 0, so the tilt remains.
    /// </summary>
    protected override Clip Express(NPCAnimationTrigger expression) => expression switch
    {
        NPCAnimationTrigger.Excited or NPCAnimationTrigger.Happy or NPCAnimationTrigger.Surprised => Flap(1, 0),
        NPCAnimationTrigger.Sad => FeelSad(),
        NPCAnimationTrigger.Thoughtful => new Clip(0.8f).Rotation(head, (0, 0), (0.3f, 18), (0.8f, 16)),
        _ => new Clip(0.7f).Rotation(head, (0, 0), (0.2f, 8), (0.45f, -4), (0.7f, 0)),
    };

    private Clip Stand() => new Clip(3).Loop()
        .Rotation(head, (0, 0), (0.9f, 0), (1, 12), (1.7f, 12), (1.8f, -6), (2.6f, -6), (2.7f, 0), (3, 0))
        .Rotation(tail, (0, 0), (1.5f, 4), (3, 0));

    private Clip Preen() => new Clip(2.4f)
        .Rotation(trunk, (0, 0), (0.4f, 4), (2, 4), (2.4f, 0))
        .Rotation(head, (0, 0), (0.4f, -38), (0.7f, -30), (1, -40), (1.3f, -30), (1.6f, -40), (2, -34), (2.4f, 0))
        .Rotation(wing, (0, 0), (0.4f, -16), (2, -16), (2.4f, 0));

    /// <summary>
    /// The hips dip every 0.6 seconds and the head changes sides every 0.3, while the trunk sways
    /// at half the head's pace. All of them end at 0, where Stand begins.
    /// </summary>
    private Clip Dance() => new Clip(2.4f)
        .Feel(Face, NPCAnimationTrigger.Happy)
        .OffsetY(hips, (0, 0), (0.3f, -0.08f), (0.6f, 0), (0.9f, -0.08f), (1.2f, 0), (1.5f, -0.08f), (1.8f, 0), (2.1f, -0.08f), (2.4f, 0))
        .Rotation(trunk, (0, 0), (0.6f, 9), (1.2f, -9), (1.8f, 9), (2.4f, 0))
        .Rotation(head, (0, 0), (0.3f, 12), (0.6f, -12), (0.9f, 12), (1.2f, -12), (1.5f, 12), (1.8f, -12), (2.1f, 12), (2.4f, 0));

    /// <summary>
    /// One hop per gait cycle: lowest at 30 % of the time, highest at 70 %. With wings at 70, as
    /// for running, the near wing reaches -78 degrees and the far one 70; with 0 the near wing only
    /// twitches by -8.
    /// </summary>
    private Clip Hop(Gait gait, float wings) => new Clip(gait.Seconds).Loop()
        .Set(this, StridingProperty, (0, 1))
        .OffsetY(hips, (0, -0.05f), (gait.Seconds * 0.3f, -0.08f), (gait.Seconds * 0.7f, 0.16f), (gait.Seconds, -0.05f))
        .Rotation(trunk, (0, -6))
        .Rotation(head, (0, 4), (gait.Seconds / 2, -4), (gait.Seconds, 4))
        .Rotation(wing, (0, 0), (gait.Seconds / 2, -8 - wings), (gait.Seconds, 0))
        .Rotation(farWing, (0, 0), (gait.Seconds / 2, wings), (gait.Seconds, 0));

    private Clip Talk() => new Clip(1.2f).Loop()
        .Talk(Face)
        .Rotation(head, (0, 0), (0.2f, 10), (0.4f, -2), (0.7f, 8), (0.9f, 0), (1.2f, 0))
        .Rotation(wing, (0, 0), (0.3f, -14), (0.6f, 0), (1.2f, 0));

    /// <summary>
    /// Height lifts hips and feet alike, so the legs aren't stretched in the air. With 1.2 seconds
    /// and 0.7 the hips start at -0.07, reach 0.7 after 0.6 seconds and return to 0. The wing keys
    /// are fixed up to 0.84 seconds, so a clip must last longer than that to keep its keys in
    /// order.
    /// </summary>
    private Clip Flap(float seconds, float height)
    {
        var clip = new Clip(seconds)
            .Feel(Face, NPCAnimationTrigger.Excited)
            .OffsetY(hips, (0, -0.1f * height), (seconds / 2, height), (seconds, 0))
            .Rotation(head, (0, 6))
            .Rotation(wing, (0, -20), (0.12f, -110), (0.24f, -30), (0.36f, -110), (0.48f, -30), (0.6f, -110), (0.72f, -30), (0.84f, -100), (seconds, 0))
            .Rotation(farWing, (0, 20), (0.12f, 130), (0.24f, 40), (0.36f, 130), (0.48f, 40), (0.6f, 130), (0.72f, 40), (0.84f, 120), (seconds, 0));
        foreach (var leg in Legs)
        {
            clip.Foot(leg, (0, default), (seconds / 2, new(0, height)), (seconds, default));
        }

        return clip;
    }

    private Clip FeelSad() => new Clip(1.4f)
        .Feel(Face, NPCAnimationTrigger.Sad)
        .Rotation(trunk, (0, -6))
        .Rotation(head, (0, -16), (0.7f, -20), (1.4f, -16));

    private Clip Sleep() => new Clip(4).Loop()
        .Set(Face, Face.SleepsProperty, (0, true))
        .OffsetY(hips, (0, -0.1f))
        .Rotation(head, (0, -18), (2, -14), (4, -18));

    private void AddBones()
    {
        // The last number is the drawing order, chosen to fit between the parts: 41 follows the
        // near wing at 40, 9 the far wing at 8, and 53 the mouth at 52.
        AddBone(CharacterBoneType.RightHand, wing, new(-0.1f, -1.1f), 41);
        AddBone(CharacterBoneType.LeftHand, farWing, new(-0.1f, -1.1f), 9);
        AddBone(CharacterBoneType.Head, head, new(0, 1.1f), 53);
        AddBone(CharacterBoneType.BetweenFeet, Figure, Vector2.Zero, 1);
        AddBone(CharacterBoneType.Hips, trunk, Vector2.Zero, 31);
        AddBone(CharacterBoneType.Chest, Chest, new(0.4f, 0.6f), 39);
        // Bones are placed relative to their part, so the head's own joint is subtracted from that
        // of the mouth.
        var beak = head.JointOf("mouth-smile") - head.Joint;
        AddBone(CharacterBoneType.MouthLeft, head, beak, 54);
        AddBone(CharacterBoneType.MouthRight, head, beak + new Vector2(0.2f, 0), 54);
    }

    private Leg MakeLeg(PartSide side, int order)
    {
        // Each part is ordered one below the part it hangs from: 20, 19, 18 for the near leg and
        // 10, 9, 8 for the far one. The far leg is half a stride behind.
        var thigh = hips.Hang("leg-thigh", order, side);
        var shin = thigh.Hang("leg-shin", order - 1);
        return new Leg(Figure, thigh, shin, shin.Hang("leg-foot", order - 2), side == PartSide.Near ? 0 : 0.5f);
    }
}
