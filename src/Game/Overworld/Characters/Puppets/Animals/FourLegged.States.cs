/*
 * Describes how a four-legged animal stands, moves, rests and reacts, as one keyframed clip for
 * each state. AddStates builds them all at once and hands them to the puppet, so joints, legs,
 * face and voice must be set before it is called. Looping clips begin and end in the same pose;
 * the others name Idle as the state to follow. Heights for sitting and sleeping are derived from
 * the animal's own joints, so that one set of clips fits bodies of different size.
 */
namespace Pelorin.Overworld;

/// <remarks>Less than 0 degrees turns the trunk and the head down.</remarks>
internal sealed partial class FourLegged
{
    private const string Idle = CharacterStates.Idle;

    /// <summary>How far the hips go down before the belly meets the floor.</summary>
    private float SeatDepth => 0.57f * hips.Joint.Y;

    /// <summary>
    /// Walking and running choose between hop and stride separately, so an animal may hop at one
    /// speed and not at the other. The further idles replace the last character of Idle with 2 or
    /// 3.
    /// </summary>
    public override void AddStates(Puppet puppet, Manner manner)
    {
        puppet.Animations
            .AddState(Idle, Stand()).OnTrigger()
            .AddState(Idle[..^1] + 2, Sniff(), Idle).OnTrigger()
            .AddState(Idle[..^1] + 3, Stretch(), Idle).OnTrigger()
            .AddState(CharacterStates.Walk, manner.Walking.IsHop ? Hop(manner.Walking) : Walk(manner.Walking)).OnTrigger()
            .AddState(CharacterStates.Run, manner.Running.IsHop ? Hop(manner.Running) : Run(manner.Running)).OnTrigger()
            .AddState(CharacterStates.Talk, Talk()).OnTrigger()
            .AddState(CharacterStates.Bark, Bark(puppet), Idle).OnTrigger()
            .AddState(CharacterStates.Wag, Wag(), Idle).OnTrigger()
            .AddState(CharacterStates.Jump, Jump(), Idle).OnTrigger()
            .AddState(CharacterStates.Sad, FeelSad(), Idle).OnTrigger()
            .AddState(CharacterStates.Sit, Seated(new Clip(3).Loop()).Rotation(tail, (0, 10), (1.5f, -10), (3, 10))).OnTrigger()
            .AddState(CharacterStates.Lick, Lick(), Idle).OnTrigger()
            .AddState(CharacterStates.Sleep, Sleep()).OnTrigger();
    }

    /// <summary>
    /// The hips rest at -0.03, the height at which Sniff, Stretch, Bark and Jump also end, so
    /// coming back to Idle doesn't jerk. The tail wags four times, 0.8 seconds each, which fills
    /// the 3.2 seconds exactly.
    /// </summary>
    private Clip Stand() => new Clip(3.2f).Loop()
        .OffsetY(hips, (0, -0.03f))
        .Rotation(tail, (0, -8), (0.4f, 12), (0.8f, -8), (1.2f, 12), (1.6f, -8), (2, 12), (2.4f, -8), (2.8f, 12), (3.2f, -8))
        .Rotation(head, (0, 0), (0.8f, 3), (1.6f, 3), (2.2f, -2), (3.2f, 0));

    private Clip Sniff() => new Clip(2.8f)
        .OffsetY(hips, (0, -0.03f))
        .Rotation(trunk, (0, 0), (0.5f, -7), (2.2f, -7), (2.8f, 0))
        .Rotation(head, (0, 0), (0.5f, -20), (0.8f, -14), (1.1f, -22), (1.4f, -15), (1.7f, -22), (2.2f, -18), (2.8f, 0))
        .Rotation(tail, (0, 0), (0.5f, 16), (1, 4), (1.5f, 16), (2, 4), (2.8f, 0));

    /// <summary>
    /// The forefeet slide 0.35 ahead while the trunk tips down, and hold there until 1.9 seconds.
    /// The head turns the other way by a little more than the trunk, so it doesn't sink with it.
    /// </summary>
    private Clip Stretch() => new Clip(2.6f)
        .Feel(Face, NPCAnimationTrigger.Happy)
        .OffsetY(hips, (0, -0.03f))
        .Rotation(trunk, (0, 0), (0.7f, -17), (1.9f, -18), (2.6f, 0))
        .Rotation(head, (0, 0), (0.7f, 20), (1.9f, 22), (2.6f, 0))
        .Rotation(tail, (0, 0), (0.7f, -20), (1.9f, -20), (2.6f, 0))
        .Foot(NearFront, (0, default), (0.7f, new(0.35f, 0)), (1.9f, new(0.35f, 0)), (2.6f, default))
        .Foot(FarFront, (0, default), (0.7f, new(0.35f, 0)), (1.9f, new(0.35f, 0)), (2.6f, default));

    /// <summary>
    /// The body dips twice in a cycle, once for each half of the stride, but the tail swings over
    /// and back only once. With a gait of 1 second the hips are lowest at 0, 0.5 and 1.
    /// </summary>
    private Clip Walk(Gait gait) => new Clip(gait.Seconds).Loop()
        .Set(this, StridingProperty, (0, 1))
        .OffsetY(hips, (0, -0.09f), (gait.Seconds / 4, -0.05f), (gait.Seconds / 2, -0.09f), (gait.Seconds * 0.75f, -0.05f), (gait.Seconds, -0.09f))
        .Rotation(trunk, (0, -1), (gait.Seconds / 4, 1), (gait.Seconds / 2, -1), (gait.Seconds * 0.75f, 1), (gait.Seconds, -1))
        .Rotation(head, (0, 2), (gait.Seconds / 4, -2), (gait.Seconds / 2, 2), (gait.Seconds * 0.75f, -2), (gait.Seconds, 2))
        .Rotation(tail, (0, -10), (gait.Seconds / 2, 12), (gait.Seconds, -10));

    /// <summary>
    /// One leap per cycle, with the crouch early and the flight late: in a gait of 0.5 seconds the
    /// hips are lowest after 0.15 and highest after 0.41. The head turns against the trunk.
    /// </summary>
    private Clip Hop(Gait gait) => new Clip(gait.Seconds).Loop()
        .Set(this, StridingProperty, (0, 1))
        .OffsetY(hips, (0, -0.02f), (gait.Seconds * 0.3f, -0.12f), (gait.Seconds * 0.6f, -0.04f), (gait.Seconds * 0.82f, 0.18f), (gait.Seconds, -0.02f))
        .Rotation(trunk, (0, -8), (gait.Seconds * 0.35f, 0), (gait.Seconds * 0.65f, 10), (gait.Seconds, -8))
        .Rotation(head, (0, 7), (gait.Seconds * 0.35f, 0), (gait.Seconds * 0.65f, -8), (gait.Seconds, 7));

    /// <summary>
    /// Unlike in Walk, the hips rise and fall just once per cycle, and over a wider range: from
    /// -0.12 to 0.14.
    /// </summary>
    private Clip Run(Gait gait) => new Clip(gait.Seconds).Loop()
        .Set(this, StridingProperty, (0, 1))
        .OffsetY(hips, (0, -0.12f), (gait.Seconds / 2, 0.14f), (gait.Seconds, -0.12f))
        .Rotation(trunk, (0, 7), (gait.Seconds / 2, -8), (gait.Seconds, 7))
        .Rotation(head, (0, -5), (gait.Seconds / 2, 6), (gait.Seconds, -5))
        .Rotation(tail, (0, 30), (gait.Seconds / 2, 14), (gait.Seconds, 30));

    private Clip Talk() => new Clip(0.9f).Loop()
        .Talk(Face)
        .OffsetY(hips, (0, -0.03f))
        .Rotation(head, (0, 0), (0.15f, 11), (0.35f, 2), (0.5f, 10), (0.7f, 0), (0.9f, 0))
        .Rotation(trunk, (0, 0), (0.15f, 3), (0.35f, 0), (0.5f, 3), (0.7f, 0))
        .Rotation(tail, (0, -10), (0.22f, 14), (0.45f, -10), (0.68f, 14), (0.9f, -10));

    private Clip Bark(Puppet puppet)
    {
        var clip = new Clip(0.8f)
            .Feel(Face, NPCAnimationTrigger.Excited)
            .OffsetY(hips, (0, -0.03f), (0.1f, -0.07f), (0.2f, 0), (0.4f, -0.03f))
            .Rotation(trunk, (0, 0), (0.1f, -3), (0.22f, 6), (0.45f, 0))
            .Rotation(head, (0, 0), (0.1f, -5), (0.22f, 14), (0.5f, 2), (0.8f, 0))
            .Rotation(tail, (0, -10), (0.2f, 14), (0.4f, -10), (0.6f, 14), (0.8f, -10));
        // An animal without a voice barks silently. Otherwise the sound starts at 0.14 seconds,
        // while the head is being thrown up, and is passed as its enum name, the form that
        // CharacterSound parses.
        return voice is { } sound ? clip.At(0.14f, puppet.Sound, sound.ToString()) : clip;
    }

    /// <summary>
    /// The tail changes sides every 0.1 seconds and the trunk every 0.2, both ending where they
    /// began.
    /// </summary>
    private Clip Wag() => new Clip(1.6f)
        .Feel(Face, NPCAnimationTrigger.Happy)
        .OffsetY(hips, (0, -0.05f))
        .Rotation(trunk, (0, -2), (0.2f, 2), (0.4f, -2), (0.6f, 2), (0.8f, -2), (1, 2), (1.2f, -2), (1.4f, 2), (1.6f, -2))
        .Rotation(head, (0, 4), (0.4f, 8), (0.8f, 4), (1.2f, 8), (1.6f, 4))
        .Rotation(tail, (0, -30), (0.1f, 34), (0.2f, -30), (0.3f, 34), (0.4f, -30), (0.5f, 34), (0.6f, -30), (0.7f, 34), (0.8f, -30), (0.9f, 34),
            (1, -30), (1.1f, 34), (1.2f, -30), (1.3f, 34), (1.4f, -30), (1.5f, 34), (1.6f, -30));

    /// <summary>
    /// The hips crouch to -0.34 while the feet stay down until 0.24 seconds. At the top the feet
    /// are at 1.05 and the hips at 0.85, which draws the legs up. The feet land at 0.74, before the
    /// hips sink to -0.3 to absorb the landing.
    /// </summary>
    private Clip Jump()
    {
        var clip = new Clip(1.2f)
            .Feel(Face, NPCAnimationTrigger.Excited)
            .OffsetY(hips, (0, -0.1f), (0.2f, -0.34f), (0.48f, 0.85f), (0.76f, -0.2f), (0.9f, -0.3f), (1.2f, -0.03f))
            .Rotation(trunk, (0, 0), (0.2f, -4), (0.38f, 16), (0.6f, -4), (0.76f, -6), (1.2f, 0))
            .Rotation(tail, (0, 0), (0.2f, 20), (0.48f, -24), (0.76f, 20), (1.2f, 0));
        foreach (var leg in Legs)
        {
            clip.Foot(leg, (0, default), (0.24f, default), (0.48f, new(0.1f, 1.05f)), (0.74f, default));
        }

        return clip;
    }

    private Clip FeelSad() => new Clip(2.6f)
        .Feel(Face, NPCAnimationTrigger.Sad)
        .OffsetY(hips, (0, -0.1f))
        .Rotation(trunk, (0, -3))
        .Rotation(head, (0, -13), (1.3f, -16), (2.6f, -13))
        .Rotation(tail, (0, 46));

    /// <summary>
    /// The caller decides on length and looping beforehand, since the head's keys are taken from
    /// the clip's seconds: in the 3 seconds of Sit it is highest at 1.5. The tail is left to the
    /// caller. The feet move towards each other, the hind ones by 0.42 and the front ones by 0.12,
    /// to stay under the lowered body.
    /// </summary>
    private Clip Seated(Clip clip) => clip
        .OffsetY(hips, (0, -SeatDepth))
        .Rotation(trunk, (0, 33))
        .Rotation(head, (0, -30), (clip.Seconds / 2, -27), (clip.Seconds, -30))
        .Foot(NearHind, (0, new(0.42f, 0)))
        .Foot(FarHind, (0, new(0.42f, 0)))
        .Foot(NearFront, (0, new(-0.12f, 0)))
        .Foot(FarFront, (0, new(-0.12f, 0)));

    /// <summary>
    /// The sitting pose of Seated is repeated here because head and near forepaw have keys of their
    /// own. The paw is highest at 0.3, 1 and 1.7 seconds, just when the head dips to it.
    /// </summary>
    private Clip Lick() => new Clip(2.6f)
        .Feel(Face, NPCAnimationTrigger.Happy)
        .OffsetY(hips, (0, -SeatDepth))
        .Rotation(trunk, (0, 33))
        .Rotation(head, (0, -40), (0.3f, -50), (0.7f, -42), (1, -52), (1.4f, -42), (1.7f, -52), (2.1f, -42), (2.6f, -36))
        .Foot(NearHind, (0, new(0.42f, 0)))
        .Foot(FarHind, (0, new(0.42f, 0)))
        .Foot(NearFront, (0, new(0.3f, 0.6f)), (0.3f, new(0.32f, 0.72f)), (0.7f, new(0.3f, 0.6f)), (1, new(0.32f, 0.72f)), (1.4f, new(0.3f, 0.6f)), (1.7f, new(0.32f, 0.72f)), (2.6f, new(0.2f, 0.3f)))
        .Foot(FarFront, (0, new(-0.12f, 0)));

    private Clip Sleep()
    {
        // Brings the head down by 77 % of its height above the hips, whatever the animal's build:
        // with joints at 1.5 and 1 that is -0.385.
        var neckDepth = -0.77f * (head.Joint.Y - hips.Joint.Y);
        var clip = new Clip(4).Loop()
            .Set(Face, Face.SleepsProperty, (0, true))
            .OffsetY(hips, (0, -SeatDepth), (2, 0.03f - SeatDepth), (4, -SeatDepth))
            .Rotation(trunk, (0, -3))
            .Rotation(head, (0, -12), (2, -10), (4, -12))
            .OffsetY(head, (0, neckDepth), (2, neckDepth + 0.02f), (4, neckDepth))
            .Rotation(tail, (0, 60));
        // All feet are put forward by the same 0.5 and raised a little, as the animal lies instead
        // of sitting.
        foreach (var leg in Legs)
        {
            clip.Foot(leg, (0, new(0.5f, 0.02f)));
        }

        return clip;
    }
}
