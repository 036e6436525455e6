/*
 * Builds the clip with which the body accompanies an expression in a dialogue. The clips move the
 * trunk, the head, the arms and the hands, but not the hips: as the legs hang from the hips, they
 * stay where they are while the trunk bounces or sinks. The face is not set here, unlike in most
 * gestures, which call Feel themselves.
 */
namespace Pelorin.Overworld;

/// <remarks>What the whole upper body does in a dialogue. At the end the last pose stays.</remarks>
internal sealed partial class Person
{
    /// <summary>
    /// Builds a new clip at each call, and none of them loops. Because the last pose stays, the
    /// last key of a track decides how somebody looks while the dialogue goes on: Sad ends with the
    /// trunk 0.1 lower and bent by 2.5 degrees, and the head bent by 8. A trigger without a case
    /// gets an empty clip of 0.6 seconds, not null.
    /// </summary>
    protected override Clip Express(NPCAnimationTrigger expression) => expression switch
    {
        NPCAnimationTrigger.Happy => new Clip(1)
            .OffsetY(trunk, (0, 0), (0.15f, 0.12f), (0.3f, 0), (0.45f, 0.09f), (0.6f, 0))
            .Rotation(head, (0, 3), (0.5f, 6), (1, 4)),
        NPCAnimationTrigger.Sad => new Clip(1.2f)
            .OffsetY(trunk, (0, 0), (0.5f, -0.1f))
            .Rotation(trunk, (0, 0), (0.6f, -2.5f))
            .Rotation(head, (0, 0), (0.6f, -8), (0.9f, -5), (1.2f, -8)),
        NPCAnimationTrigger.Excited => new Clip(1.1f)
            .OffsetY(trunk, (0, 0), (0.15f, 0.22f), (0.3f, 0), (0.45f, 0.18f), (0.6f, 0))
            .Rotation(head, (0, 0), (0.3f, 5))
            .Rotation(near.Upper, (0, 20))
            .Rotation(near.Lower, (0, 128), (0.3f, 118), (0.6f, 128))
            .Rotation(far.Upper, (0, 4))
            .Rotation(far.Lower, (0, 128), (0.3f, 118), (0.6f, 128))
            .Hand(near, HandShape.Fist)
            .Hand(far, HandShape.Fist),
        NPCAnimationTrigger.Smiling => new Clip(0.9f)
            .Rotation(head, (0, 0), (0.3f, 4), (0.9f, 2)),
        NPCAnimationTrigger.Surprised => new Clip(0.9f)
            .OffsetY(trunk, (0, 0), (0.12f, 0.16f), (0.35f, 0.04f))
            .Rotation(trunk, (0, 0), (0.12f, 3))
            .Rotation(head, (0, 0), (0.12f, 5), (0.4f, 3))
            .Rotation(far.Upper, (0, -6))
            .Rotation(far.Lower, (0, 142))
            .Hand(far, HandShape.Open),
        NPCAnimationTrigger.Thoughtful => new Clip(1.2f)
            .Set(near, Arm.BeforeFaceProperty, (0, true))
            .Rotation(head, (0, 2), (0.6f, 5), (1.2f, 4))
            .Rotation(near.Upper, (0, 55))
            .Rotation(near.Lower, (0, 118), (0.4f, 122), (0.8f, 118))
            .Hand(near, HandShape.Pointing),
        NPCAnimationTrigger.Eager => new Clip(1)
            .Rotation(trunk, (0, 0), (0.25f, -4), (1, -3))
            .Rotation(head, (0, 0), (0.25f, 3))
            .Rotation(far.Upper, (0, 0), (0.25f, 8))
            .Rotation(far.Lower, (0, 60), (0.25f, 124), (0.45f, 112), (0.65f, 122))
            .Hand(far, HandShape.Fist),
        _ => new Clip(0.6f),
    };
}
