/*
 * Builds what a person does now and then while idle. DoAsUsual chooses one clip by the habit given
 * to the constructor, and AddStates registers it as the third idle state, after which Idle
 * follows. The choice is made once, so a person keeps his habit. Skip also takes the puppet,
 * because its landings are heard.
 */
namespace Pelorin.Overworld;

internal sealed partial class Person
{
    /// <summary>
    /// Stretch has no case of its own: it falls to the last one, as would any value added to Habit
    /// without a case here.
    /// </summary>
    private Clip DoAsUsual(Puppet puppet) => habit switch
    {
        Habit.Knit => Knit(),
        Habit.LookAtWatch => LookAtWatch(),
        Habit.Dance => Dance(),
        Habit.Skip => Skip(puppet),
        Habit.StrokeBeard => StrokeBeard(),
        Habit.SmoothHair => SmoothHair(),
        _ => StretchArms(),
    };

    private Clip StretchArms() => new Clip(2.6f)
        .Feel(Face, NPCAnimationTrigger.Happy)
        .Rotation(trunk, (0, 0), (0.8f, 4), (1.9f, 5), (2.6f, 0))
        .Rotation(head, (0, 0), (0.8f, 7), (1.9f, 8), (2.6f, 0))
        .Rotation(near.Upper, (0, 0), (0.8f, 196), (1.9f, 202), (2.6f, 0))
        .Rotation(near.Lower, (0, 0), (0.8f, -4), (1.9f, -10), (2.6f, 0))
        .Rotation(far.Upper, (0, 0), (0.8f, 132), (1.9f, 138), (2.6f, 0))
        .Rotation(far.Lower, (0, 0), (0.8f, 40), (1.9f, 30), (2.6f, 0))
        .Hand(near, HandShape.Fist)
        .Hand(far, HandShape.Fist);

    /// <summary>
    /// The hands work against each other every 0.4 seconds: while the near lower arm goes from 84
    /// to 74 degrees, the far one goes from 104 to 116.
    /// </summary>
    private Clip Knit() => new Clip(3.2f)
        .Feel(Face, NPCAnimationTrigger.Smiling)
        .Rotation(head, (0, -7), (1.6f, -5), (3.2f, -7))
        .Rotation(near.Upper, (0, 18), (0.4f, 24), (0.8f, 18), (1.2f, 24), (1.6f, 18), (2, 24), (2.4f, 18), (2.8f, 24), (3.2f, 18))
        .Rotation(near.Lower, (0, 84), (0.4f, 74), (0.8f, 84), (1.2f, 74), (1.6f, 84), (2, 74), (2.4f, 84), (2.8f, 74), (3.2f, 84))
        .Rotation(far.Upper, (0, -34))
        .Rotation(far.Lower, (0, 104), (0.4f, 116), (0.8f, 104), (1.2f, 116), (1.6f, 104), (2, 116), (2.4f, 104), (2.8f, 116), (3.2f, 104))
        .Hand(near, HandShape.Fist)
        .Hand(far, HandShape.Fist);

    /// <summary>
    /// The head comes up again from 1.6 seconds on, just before the arm starts to sink at 1.7.
    /// </summary>
    private Clip LookAtWatch() => new Clip(2.6f)
        .Feel(Face, NPCAnimationTrigger.Thoughtful)
        .Rotation(head, (0, 0), (0.5f, -9), (1.6f, -9), (1.9f, 3), (2.6f, 0))
        .Rotation(near.Upper, (0, 0), (0.5f, 32), (1.7f, 32), (2.4f, 0))
        .Rotation(near.Lower, (0, 0), (0.5f, 96), (1.7f, 98), (2.4f, 0))
        .Hand(near, HandShape.Fist);

    private Clip Dance()
    {
        // All keys are multiples of this, so the tempo can be changed here alone. Eight beats of
        // 0.4 give 3.2 seconds.
        const float beat = 0.4f;
        return new Clip(8 * beat)
            .Feel(Face, NPCAnimationTrigger.Happy)
            .Offset(hips, (0, Sway(0)), (beat, Sway(1)), (2 * beat, Sway(0)), (3 * beat, Sway(-1)), (4 * beat, Sway(0)),
                (5 * beat, Sway(1)), (6 * beat, Sway(0)), (7 * beat, Sway(-1)), (8 * beat, Sway(0)))
            .Rotation(trunk, (0, 0), (beat, 5), (3 * beat, -5), (5 * beat, 5), (7 * beat, -5), (8 * beat, 0))
            .Rotation(head, (0, 0), (beat, -7), (3 * beat, 7), (5 * beat, -7), (7 * beat, 7), (8 * beat, 0))
            .Rotation(near.Upper, (0, 0), (beat, 30), (3 * beat, -16), (5 * beat, 30), (7 * beat, -16), (8 * beat, 0))
            .Rotation(near.Lower, (0, 70))
            .Rotation(far.Upper, (0, 0), (beat, -26), (3 * beat, 24), (5 * beat, -26), (7 * beat, 24), (8 * beat, 0))
            .Rotation(far.Lower, (0, 76))
            .Hand(near, HandShape.Fist)
            .Hand(far, HandShape.Fist);

        // Lowest in the middle and a little higher at the sides: 0 gives (0, -0.14), 1 gives
        // (0.14, -0.04) and -1 gives (-0.14, -0.04). The hips thus dip on every second beat,
        // between left and right.
        static Vector2 Sway(int side) => new(0.14f * side, side == 0 ? -0.14f : -0.04f);
    }

    private Clip Skip(Puppet puppet)
    {
        // Three jumps of the hips, the last one higher: 0.3, 0.3 and 0.4 at 0.25, 0.75 and 1.25
        // seconds.
        var clip = new Clip(1.8f)
            .Feel(Face, NPCAnimationTrigger.Happy)
            .OffsetY(hips, (0, -0.06f), (0.25f, 0.3f), (0.5f, -0.1f), (0.75f, 0.3f), (1, -0.1f), (1.25f, 0.4f), (1.5f, -0.1f), (1.8f, 0))
            .Rotation(near.Upper, (0, -20), (0.25f, -44), (0.5f, -20), (0.75f, -44), (1, -20), (1.25f, -50), (1.8f, 0))
            .Rotation(far.Upper, (0, 24), (0.25f, 48), (0.5f, 24), (0.75f, 48), (1, 24), (1.25f, 54), (1.8f, 0));
        // Both feet rise at the same times as the hips, but 0.04 less, so the legs stretch a
        // little in the air. Foot changes the clip itself, which is why its result is not needed
        // here.
        foreach (var leg in Legs)
        {
            clip.Foot(leg, (0, default), (0.25f, new(0, 0.26f)), (0.5f, default), (0.75f, new(0, 0.26f)), (1, default), (1.25f, new(0, 0.36f)), (1.5f, default));
        }

        // The steps sound when the feet are back on the ground.
        return clip.At(0.5f, puppet.Step).At(1, puppet.Step).At(1.5f, puppet.Step);
    }

    private Clip StrokeBeard() => new Clip(2.8f)
        .Feel(Face, NPCAnimationTrigger.Thoughtful)
        .Set(near, Arm.BeforeFaceProperty, (0, true))
        .Rotation(head, (0, 3), (1.4f, 6), (2.8f, 3))
        .Rotation(near.Upper, (0, 52), (0.5f, 48), (1, 52), (1.5f, 48), (2, 52), (2.8f, 48))
        .Rotation(near.Lower, (0, 112), (0.5f, 102), (1, 112), (1.5f, 102), (2, 112), (2.8f, 104));

    /// <summary>
    /// The hand goes up and back over the head: the upper arm rises from 60 to 158 degrees while
    /// the lower one straightens to 30, and the head leans back under it.
    /// </summary>
    private Clip SmoothHair() => new Clip(2.2f)
        .Feel(Face, NPCAnimationTrigger.Eager)
        .Set(near, Arm.BeforeFaceProperty, (0, true))
        .Rotation(head, (0, 0), (0.5f, 3), (1.4f, 10), (2.2f, 2))
        .Rotation(near.Upper, (0, 60), (0.4f, 138), (1.3f, 158), (2.2f, 20))
        .Rotation(near.Lower, (0, 60), (0.4f, 66), (1.3f, 30), (2.2f, 10))
        .Hand(near, HandShape.Open);
}
