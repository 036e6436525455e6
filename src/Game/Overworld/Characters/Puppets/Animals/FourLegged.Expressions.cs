/*
 * Chooses the clip that a four-legged animal plays for an expression in a dialogue, moving only
 * trunk and head; whatever isn't listed gets a slight nod.
 */
namespace Pelorin.Overworld;

/// <remarks>What it does in a dialogue. At the end the last pose stays.</remarks>
internal sealed partial class FourLegged
{
    /// <summary>
    /// Head keys that don't end at 0 are the pose that remains, such as -10 for sad. The trunk's
    /// last key comes earlier and holds: when happy, it has landed after 0.6 of 1 second.
    /// </summary>
    protected override Clip Express(NPCAnimationTrigger expression) => expression switch
    {
        NPCAnimationTrigger.Happy or NPCAnimationTrigger.Excited or NPCAnimationTrigger.Eager => new Clip(1)
            .OffsetY(trunk, (0, 0), (0.15f, 0.14f), (0.3f, 0), (0.45f, 0.11f), (0.6f, 0))
            .Rotation(head, (0, 2), (0.25f, 8), (0.5f, 2), (0.75f, 7), (1, 4)),
        NPCAnimationTrigger.Sad => new Clip(1.2f)
            .OffsetY(trunk, (0, 0), (0.5f, -0.08f))
            .Rotation(head, (0, 0), (0.6f, -10), (0.9f, -7), (1.2f, -10)),
        NPCAnimationTrigger.Surprised => new Clip(0.8f)
            .OffsetY(trunk, (0, 0), (0.12f, 0.12f), (0.35f, 0))
            .Rotation(head, (0, 0), (0.12f, 9), (0.4f, 6)),
        NPCAnimationTrigger.Thoughtful => new Clip(1)
            .Rotation(head, (0, 0), (0.4f, 13), (1, 12)),
        _ => new Clip(0.7f).Rotation(head, (0, 0), (0.3f, 3), (0.7f, 0)),
    };
}
