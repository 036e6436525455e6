/*
 * Builds the clips for work and for poses with lowered hips. Lower turns a share of the height of
 * the hips into an offset, so that tall and small people bend alike; PickUp, Pet and Seated use
 * it. Sit and Sleep are the same seated pose with a different head, and loop until another state
 * follows. Hammer and Pour also tilt what the near hand holds, and set off a sound or particles at
 * fixed times.
 */
namespace Pelorin.Overworld;

internal sealed partial class Person
{
    /// <summary>Of the hips on a stool.</summary>
    private const float HighestSeat = 1.57f;

    /// <summary>
    /// Down at 0.5 seconds, and still until 0.85, which leaves time to grasp. The body is upright
    /// again at 1.4, but the arms stay bent to the end, as if holding what was picked up.
    /// </summary>
    private Clip PickUp() => new Clip(1.7f)
        .Offset(hips, (0, default), (0.5f, Lower(0.36f)), (0.85f, Lower(0.36f)), (1.4f, default))
        .Rotation(trunk, (0, 0), (0.5f, -32), (0.85f, -32), (1.4f, 0))
        .Rotation(head, (0, 0), (0.5f, 12), (0.85f, 12), (1.4f, 0))
        .Rotation(near.Upper, (0, 0), (0.5f, 62), (0.85f, 62), (1.4f, 34), (1.7f, 20))
        .Rotation(near.Lower, (0, 0), (0.5f, 0), (0.85f, 10), (1.4f, 70), (1.7f, 50))
        .Rotation(far.Upper, (0, 0), (0.5f, 40), (0.85f, 40), (1.4f, 14), (1.7f, 8))
        .Rotation(far.Lower, (0, 0), (0.5f, 0), (0.85f, 10), (1.4f, 70), (1.7f, 50));

    private Clip Hammer(Puppet puppet)
    {
        var clip = new Clip(1.8f)
            .Feel(Face, NPCAnimationTrigger.Eager)
            .Rotation(trunk, (0, -4))
            .Set(near, Arm.BeforeFaceProperty, (0, true))
            .Rotation(near.Upper, (0, 66), (0.22f, 76), (0.36f, 58), (0.6f, 60), (0.82f, 76), (0.96f, 58), (1.2f, 60), (1.42f, 76), (1.56f, 58), (1.8f, 58))
            .Rotation(near.Lower, (0, 40), (0.22f, 62), (0.36f, 10), (0.6f, 12), (0.82f, 62), (0.96f, 10), (1.2f, 12), (1.42f, 62), (1.56f, 10), (1.8f, 12))
            .Rotation(far.Upper, (0, 30))
            .Rotation(far.Lower, (0, 30))
            .Set(near, Arm.HeldTiltProperty, (0, 0), (0.22f, 30), (0.36f, -75), (0.6f, -60), (0.82f, 30), (0.96f, -75), (1.2f, -60), (1.42f, 30), (1.56f, -75), (1.8f, -40))
            .Hand(near, HandShape.Fist);
        // These are the times at which the lower arm is down at 10 degrees and the tool at -75.
        // Whoever moves those keys has to move the blows too, or the sound comes beside the
        // stroke.
        foreach (var blow in new[] { 0.36f, 0.96f, 1.56f })
        {
            clip.At(blow, puppet.Sound, nameof(SoundEnum.HammerUse));
        }

        return clip;
    }

    /// <summary>
    /// The water starts at 0.5 seconds, when the tilt has reached -38 degrees. The particles are
    /// looked up only then, and a puppet without them pours without water.
    /// </summary>
    private Clip Pour(Puppet puppet) => new Clip(2.6f)
        .Feel(Face, NPCAnimationTrigger.Happy)
        .Rotation(trunk, (0, -4), (1.3f, -6), (2.6f, -4))
        .Rotation(head, (0, -6))
        .Rotation(near.Upper, (0, 62), (0.4f, 70), (2.2f, 70), (2.6f, 60))
        .Rotation(near.Lower, (0, 20))
        .Set(near, Arm.HeldTiltProperty, (0, 0), (0.5f, -38), (2.1f, -38), (2.6f, 0))
        .Hand(near, HandShape.Fist)
        .At(0.5f, () => puppet.Node.Get<CharacterParticles>()?.PlayParticle(CharacterParticleType.WateringCanWater));

    /// <summary>
    /// Kneels with the near foot behind and tilted, the far one in front. Lower takes the hips back
    /// by 0.3, and the added 0.5 brings them 0.2 forward instead.
    /// </summary>
    private Clip Pet() => new Clip(2.8f)
        .Feel(Face, NPCAnimationTrigger.Happy)
        .Offset(hips, (0, Lower(0.43f) + new Vector2(0.5f, 0)))
        .Foot(Legs[0], (0, new(-0.45f, 0.05f)))
        .FootTilt(Legs[0], (0, -40))
        .Foot(Legs[1], (0, new(0.6f, 0)))
        .Rotation(trunk, (0, -26), (1.4f, -29), (2.8f, -26))
        .Rotation(head, (0, 6))
        .Rotation(far.Upper, (0, 40), (0.35f, 54), (0.7f, 40), (1.05f, 54), (1.4f, 40), (1.75f, 54), (2.1f, 40), (2.8f, 50))
        .Rotation(far.Lower, (0, 16), (0.35f, 4), (0.7f, 16), (1.05f, 4), (1.4f, 16), (1.75f, 4), (2.1f, 16), (2.8f, 8))
        .Rotation(near.Upper, (0, 36))
        .Rotation(near.Lower, (0, 30));

    private Clip Sit() => Seated(new Clip(4).Loop())
        .Rotation(head, (0, 0), (2, 3), (4, 0));

    private Clip Sleep() => Seated(new Clip(4).Loop())
        .Set(Face, Face.SleepsProperty, (0, true))
        .Rotation(head, (0, -14), (2, -10), (4, -14));

    /// <summary>
    /// Brings the hips down to 1.57 at most, but by at least 0.4 of their height. Hips at 3.14 are
    /// lowered by half, to 1.57; hips at 2 would need less, so 0.4 applies and they end at 1.2. The
    /// keys at 2 and 4 expect a clip of 4 seconds.
    /// </summary>
    private Clip Seated(Clip clip) => clip
        .Offset(hips, (0, Lower(Math.Max(0.4f, 1 - HighestSeat / hips.Joint.Y))))
        .Foot(Legs[0], (0, new(0.75f, 0)))
        .Foot(Legs[1], (0, new(0.75f, 0)))
        .Rotation(trunk, (0, 2), (2, 3), (4, 2))
        .Rotation(near.Upper, (0, 42))
        .Rotation(near.Lower, (0, -4))
        .Rotation(far.Upper, (0, 4))
        .Rotation(far.Lower, (0, 4));

    /// <summary>Takes the hips down by a share of their height, and a little back.</summary>
    private Vector2 Lower(float share) => new(-0.3f, -share * hips.Joint.Y);
}
