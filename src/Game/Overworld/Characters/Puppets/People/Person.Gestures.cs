/*
 * Builds the clips for gestures, which AddStates registers once for each person. Talk loops and
 * lasts until another state follows; the others play once and go back to Idle. Most of them also
 * set the expression of the face. Times are seconds from the start of the clip, so whoever changes
 * a length has to move the keys and the sounds with it.
 */
namespace Pelorin.Overworld;

/// <remarks>Arms are turned from how they hang at ease. Less than 0 degrees bends the trunk and the head to the front.</remarks>
internal sealed partial class Person
{
    /// <summary>
    /// Every track starts and ends at 0, the same as the first keys of Stand, so that the pose goes
    /// over into Idle without a jump.
    /// </summary>
    private Clip LookAround() => new Clip(3.2f)
        .Feel(Face, NPCAnimationTrigger.Thoughtful)
        .Rotation(head, (0, 0), (0.5f, 5), (1.5f, 5), (2, -4), (2.8f, -4), (3.2f, 0))
        .Rotation(trunk, (0, 0), (0.6f, 2), (1.5f, 2), (2.1f, -2), (2.8f, -2), (3.2f, 0))
        .Rotation(near.Upper, (0, 0), (0.6f, -12), (2.8f, -12), (3.2f, 0))
        .Rotation(near.Lower, (0, 0), (0.6f, 62), (2.8f, 62), (3.2f, 0));

    /// <summary>
    /// Since it loops, each track ends with the value it began with, such as 70 degrees for the far
    /// lower arm. Otherwise the arm would jump every 3.6 seconds.
    /// </summary>
    private Clip Talk() => new Clip(3.6f).Loop()
        .Talk(Face)
        .Rotation(trunk, (0, -1), (1.8f, 1.5f), (3.6f, -1))
        .Rotation(head, (0, -2), (0.5f, 2), (1.1f, -3), (1.8f, 3), (2.4f, -1), (3, 3), (3.6f, -2))
        .Rotation(far.Upper, (0, 14), (0.7f, 26), (1.8f, 10), (2.6f, 24), (3.6f, 14))
        .Rotation(far.Lower, (0, 70), (0.7f, 92), (1.8f, 60), (2.6f, 88), (3.6f, 70))
        .Rotation(near.Upper, (0, 4), (1.2f, 12), (2.4f, 2), (3.6f, 4))
        .Rotation(near.Lower, (0, 20), (1.2f, 62), (2.4f, 24), (3.6f, 20))
        .Hand(far, HandShape.Open);

    /// <summary>
    /// The upper arm stays raised at 112 degrees, and the lower arm alone waves: it swings between
    /// 62 and 24 degrees, once in half a second, three times in all.
    /// </summary>
    private Clip Wave() => new Clip(1.8f)
        .Feel(Face, NPCAnimationTrigger.Happy)
        .Rotation(trunk, (0, 2))
        .Rotation(head, (0, 4), (0.9f, 7), (1.8f, 4))
        .Rotation(far.Upper, (0, 112))
        .Rotation(far.Lower, (0, 30), (0.25f, 62), (0.5f, 24), (0.75f, 62), (1, 24), (1.25f, 62), (1.5f, 24), (1.8f, 50))
        .Hand(far, HandShape.Open);

    /// <summary>
    /// Two jumps, with the hips highest at 0.42 and 1.02 seconds. The feet have keys of their own
    /// and are down again at 0.62 and 1.22; the steps sound 0.02 seconds later, so these times have
    /// to be moved together. It needs both legs, which the constructor adds only if hasLegs is
    /// true.
    /// </summary>
    private Clip Cheer(Puppet puppet) => new Clip(1.5f)
        .Feel(Face, NPCAnimationTrigger.Excited)
        .OffsetY(hips, (0, -0.25f), (0.18f, -0.3f), (0.42f, 0.55f), (0.66f, -0.1f), (0.78f, -0.3f), (1.02f, 0.45f), (1.26f, -0.1f), (1.5f, 0))
        .Foot(Legs[0], (0, default), (0.22f, default), (0.42f, new(-0.1f, 0.5f)), (0.62f, default), (0.82f, default), (1.02f, new(-0.1f, 0.42f)), (1.22f, default))
        .Foot(Legs[1], (0, default), (0.22f, default), (0.42f, new(0.1f, 0.6f)), (0.62f, default), (0.82f, default), (1.02f, new(0.1f, 0.5f)), (1.22f, default))
        .Rotation(head, (0, 6))
        .Rotation(near.Upper, (0, 170), (0.3f, 208), (1.3f, 200))
        .Rotation(near.Lower, (0, 10), (0.3f, -14), (0.72f, 6), (1.02f, -16))
        .Rotation(far.Upper, (0, 80), (0.3f, 136), (1.3f, 130))
        .Rotation(far.Lower, (0, 40), (0.3f, 6), (0.72f, 26), (1.02f, 4))
        .Hand(near, HandShape.Fist)
        .Hand(far, HandShape.Fist)
        .At(0.64f, puppet.Step)
        .At(1.24f, puppet.Step);

    private Clip FeelSad() => new Clip(2.8f)
        .Feel(Face, NPCAnimationTrigger.Sad)
        .OffsetY(hips, (0, -0.05f))
        .Rotation(trunk, (0, -4), (1.4f, -5.5f), (2.8f, -4))
        .Rotation(head, (0, -9), (0.9f, -12), (1.3f, -8), (1.7f, -12), (2.8f, -9))
        .Rotation(near.Upper, (0, 16))
        .Rotation(near.Lower, (0, -4))
        .Rotation(far.Upper, (0, 2));

    /// <summary>
    /// The hand at the chin has to be drawn before the face, hence the property of the near arm.
    /// </summary>
    private Clip Think() => new Clip(2.6f)
        .Feel(Face, NPCAnimationTrigger.Thoughtful)
        .Set(near, Arm.BeforeFaceProperty, (0, true))
        .Rotation(trunk, (0, 2))
        .Rotation(head, (0, 4), (1.2f, 7), (2.6f, 4))
        .Rotation(near.Upper, (0, 55))
        .Rotation(near.Lower, (0, 120), (0.6f, 124), (1.2f, 118), (1.8f, 124), (2.6f, 120))
        .Hand(near, HandShape.Pointing);

    private Clip Nod() => new Clip(1)
        .Rotation(head, (0, 0), (0.18f, -11), (0.38f, 2), (0.58f, -9), (0.8f, 0));

    /// <summary>
    /// A flat figure cannot turn its head, so a shift of 0.08 to either side together with a slight
    /// tilt stands for it.
    /// </summary>
    private Clip ShakeHead() => new Clip(1.2f)
        .Feel(Face, NPCAnimationTrigger.Sad)
        .OffsetX(head, (0, 0), (0.15f, -0.08f), (0.38f, 0.08f), (0.6f, -0.08f), (0.82f, 0.08f), (1.05f, 0))
        .Rotation(head, (0, 0), (0.15f, 5), (0.38f, -4), (0.6f, 5), (0.82f, -4), (1.05f, 0));

    /// <summary>
    /// The trunk bounces every 0.3 seconds, and lower towards the end: 0.07 three times, then 0.06
    /// and 0.04.
    /// </summary>
    private Clip Laugh() => new Clip(1.8f)
        .Feel(Face, NPCAnimationTrigger.Happy)
        .OffsetY(trunk, (0, 0), (0.15f, 0.07f), (0.3f, 0), (0.45f, 0.07f), (0.6f, 0), (0.75f, 0.07f), (0.9f, 0), (1.05f, 0.06f), (1.2f, 0), (1.35f, 0.04f), (1.5f, 0))
        .Rotation(trunk, (0, 3), (0.9f, 5), (1.8f, 0))
        .Rotation(head, (0, 6), (0.9f, 9), (1.8f, 2))
        .Rotation(near.Upper, (0, 10))
        .Rotation(near.Lower, (0, 88));

    /// <summary>
    /// Hips and feet leave the ground together at 0.14 seconds. On landing at 0.3 the near foot is
    /// set back by 0.16 and the far one by 0.06, which leaves the person a little behind his place
    /// until Idle follows.
    /// </summary>
    private Clip BeSurprised() => new Clip(1.4f)
        .Feel(Face, NPCAnimationTrigger.Surprised)
        .Offset(hips, (0, default), (0.14f, new(-0.1f, 0.2f)), (0.3f, new(-0.12f, -0.06f)), (1.4f, new(-0.05f, 0)))
        .Foot(Legs[0], (0, default), (0.14f, new(-0.1f, 0.14f)), (0.3f, new(-0.16f, 0)))
        .Foot(Legs[1], (0, default), (0.14f, new(-0.1f, 0.14f)), (0.3f, new(-0.06f, 0)))
        .Rotation(trunk, (0, 0), (0.14f, 6), (1.4f, 3))
        .Rotation(near.Upper, (0, 30))
        .Rotation(near.Lower, (0, 110))
        .Rotation(far.Upper, (0, 6))
        .Rotation(far.Lower, (0, 122))
        .Hand(near, HandShape.Open)
        .Hand(far, HandShape.Open);

    /// <summary>
    /// The arm shoots up to 82 degrees, drops to 74 and comes to rest near 76, while the lower arm
    /// straightens from 30 to 0.
    /// </summary>
    private Clip Point() => new Clip(1.8f)
        .Feel(Face, NPCAnimationTrigger.Eager)
        .Rotation(trunk, (0, -3))
        .Rotation(far.Upper, (0, 60), (0.2f, 82), (0.6f, 74), (1, 80), (1.8f, 76))
        .Rotation(far.Lower, (0, 30), (0.2f, 0), (0.6f, 6), (1, 0), (1.8f, 2))
        .Hand(far, HandShape.Pointing);
}
