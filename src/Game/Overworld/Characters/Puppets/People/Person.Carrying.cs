/*
 * Watches the chest bone and exchanges the clips for standing, walking and running when something
 * is fixed there or taken away. Hold lays the pose of the arms over these clips, and over Carry.
 */
namespace Pelorin.Overworld;

/// <remarks>Whatever is fixed to the chest is held with both arms, also on the way.</remarks>
internal sealed partial class Person
{
    private Puppet? puppet;
    private Manner? manner;
    private bool carries;

    public override void Live(float seconds)
    {
        base.Live(seconds);
        near.KeepHeldUpright(Figure);
        far.KeepHeldUpright(Figure);
        // The comparison with 0 binds first, so this holds just when the state has changed. Until
        // AddStates has set puppet, nothing is exchanged.
        if (puppet != null && carries != FindBone(CharacterBoneType.Chest).Children.Count > 0)
        {
            // Has to change before the clips are built, because Stand, Walk and Run read it.
            carries = !carries;
            puppet.Animations.SetClip(Idle, Stand());
            puppet.Animations.SetClip(CharacterStates.Walk, Walk());
            puppet.Animations.SetClip(CharacterStates.Run, Run());
        }
    }

    private Clip Carry() => Hold(new Clip(3).Loop()).Rotation(trunk, (0, 4), (1.5f, 5), (3, 4));

    /// <summary>
    /// The middle key follows the length of the clip, so that the sway fits one of 3 seconds as
    /// well as a short step.
    /// </summary>
    private Clip Hold(Clip clip) => clip
        .Rotation(near.Upper, (0, 40), (clip.Seconds / 2, 42), (clip.Seconds, 40))
        .Rotation(near.Lower, (0, 52))
        .Rotation(far.Upper, (0, -32), (clip.Seconds / 2, -30), (clip.Seconds, -32))
        .Rotation(far.Lower, (0, 112));
}
