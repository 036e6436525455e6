/*
 * Puts a person together from the parts of a drawing and gives him his clips. The constructor
 * builds a chain of joints from the figure over hips, trunk and chest to the head, with the legs
 * at the hips and the arms at the chest, so that turning one joint takes along all that hangs from
 * it. AddStates then builds clips which turn these joints, and Live adapts them to what is
 * carried.
 */
namespace Pelorin.Overworld;

/// <summary>Somebody who walks on two legs and has hands.</summary>
internal sealed partial class Person : Body
{
    private readonly PuppetPart hips;
    private readonly PuppetPart trunk;
    private readonly PuppetPart head;
    private readonly Arm near;
    private readonly Arm far;

    private readonly Habit habit;

    public Person(PuppetPart figure, bool hasLegs, Habit habit) : base(figure)
    {
        this.habit = habit;
        var isPortrait = !hasLegs;
        hips = figure.AddJoint("hips", figure.JointOf("body"));
        if (hasLegs)
        {
            figure.Hang("shadow", 0);
            // The half phase keeps the legs in alternate steps. Near comes first: gestures rely on
            // Legs[0] being the near leg.
            Legs.AddRange([MakeLeg(PartSide.Near, 20, 0), MakeLeg(PartSide.Far, 10, 0.5f)]);
        }

        if (hips.Has("skirt"))
        {
            // Order 25 puts the skirt over both legs, which reach up to 22, and under the body at
            // 40.
            Danglers.Add(new Dangler(hips.Hang("skirt", 25), looseness: 0.3f));
        }

        // Shares the joint of the hips, so the upper body bends at the waist while the legs stay.
        trunk = hips.AddJoint("trunk", hips.Joint);
        trunk.Hang("body", 40);
        trunk.Hang("collar", 45, PartSide.Front);
        Chest = trunk.AddJoint("chest", hips.Joint);
        // The orders 50 and 30 lie on either side of the body at 40, so one arm passes before it
        // and the other behind.
        near = new Arm(Chest, PartSide.Near, 50, (-9, 12));
        far = new Arm(Chest, PartSide.Far, 30, (isPortrait ? 6 : 12, 8));
        Chest.Hang("shoulder", 54, PartSide.NearSeam);
        head = Chest.AddJoint("head", figure.JointOf("face"));
        Face = new Face(head.Hang("eyes-neutral", 62, PartSide.Front), head.Hang("mouth-neutral", 61, PartSide.Front), FaceLook.People);
        head.Hang("face", 60, PartSide.Front);
        head.Hang("head-away", 60, PartSide.Back);
        head.Hang("fringe", 63, PartSide.Front);
        head.Hang("hair", 28, PartSide.Front);
        if (head.Has("ponytail"))
        {
            // Seen from the front the ponytail lies behind the hair at 28; from behind, at 64, it
            // covers the head.
            Danglers.Add(new Dangler(head.Hang("ponytail", 27, PartSide.Front), atEase: isPortrait ? 8 : 0));
            Danglers.Add(new Dangler(head.Hang("ponytail-away", 64, PartSide.Back)));
        }

        // Has to come last, since the bones are fixed to the arms, the head and the chest.
        AddBones();
    }

    public override Face Face { get; }

    public override Vector2 Waist => hips.Joint;

    protected override PuppetPart Chest { get; }

    private void AddBones()
    {
        // The near arm is on the viewer's left while the person looks towards him, and so is the
        // person's right.
        AddBone(CharacterBoneType.RightHand, near.Grip);
        AddBone(CharacterBoneType.LeftHand, far.Grip);
        AddBone(CharacterBoneType.Head, head, new(0, 2.3f), 70);
        AddBone(CharacterBoneType.BetweenFeet, Figure, Vector2.Zero, 1);
        AddBone(CharacterBoneType.Hips, trunk, new(0, 0.2f), 56);
        AddBone(CharacterBoneType.Chest, Chest, new(0.8f, 1.5f), 48);
        AddBone(CharacterBoneType.MouthLeft, head, new(-0.1f, 0.35f), 64);
        AddBone(CharacterBoneType.MouthRight, head, new(0.35f, 0.35f), 64);
    }

    /// <summary>
    /// The shoe lies between thigh and shin: 20, 21 and 22 for thigh, shoe and shin of the near
    /// leg, 10 to 12 for the far one, which thus stays wholly behind.
    /// </summary>
    private Leg MakeLeg(PartSide side, int order, float phase)
    {
        var thigh = hips.Hang("thigh", order, side);
        var shin = thigh.Hang("shin", order + 2);
        return new Leg(Figure, thigh, shin, shin.Hang("shoe", order + 1), phase);
    }
}
