/*
 * Builds the looping clips for walking and running from the gait in manner. The clips move the
 * hips, the trunk, the head and the arms; for the legs they only set StridingProperty to 1. One
 * loop is two steps, and the legs are half a loop apart, so what belongs to a step happens twice.
 * AddStates has to come first, as it sets manner and puppet.
 */
namespace Pelorin.Overworld;

internal sealed partial class Person
{
    private Clip Walk()
    {
        // For an adult 1.1 seconds: the steps sound at 0.01 and 0.55, when the hips are lowest.
        var whole = manner!.Walking.Seconds;
        var half = whole / 2;
        var clip = new Clip(whole).Loop()
            .Set(this, StridingProperty, (0, 1))
            .OffsetY(hips, (0, -0.09f), (half / 2, -0.03f), (half, -0.09f), (half * 1.5f, -0.03f), (whole, -0.09f))
            .Rotation(trunk, (0, -3), (half, -1.5f), (whole, -3))
            .Rotation(head, (0, 1), (half, 3), (whole, 1))
            .At(0.01f, puppet!.Step)
            .At(half, puppet.Step);
        // The arms swing against each other, near at -24 degrees while far is at 26, unless they
        // hold something.
        return carries ? Hold(clip) : clip
            .Rotation(near.Upper, (0, -24), (half, 32), (whole, -24))
            .Rotation(near.Lower, (0, 2), (half, 24), (whole, 2))
            .Rotation(far.Upper, (0, 26), (half, -30), (whole, 26))
            .Rotation(far.Lower, (0, 26), (half, 4), (whole, 26));
    }

    private Clip Run()
    {
        var whole = manner!.Running.Seconds;
        var half = whole / 2;
        // In each half the hips first sink to -0.2 and then rise to 0.1, for an adult at 0.093 and
        // 0.248 seconds.
        var clip = new Clip(whole).Loop()
            .Set(this, StridingProperty, (0, 1))
            .OffsetY(hips, (0, -0.1f), (half * 0.3f, -0.2f), (half * 0.8f, 0.1f), (half, -0.1f), (half * 1.3f, -0.2f), (half * 1.8f, 0.1f), (whole, -0.1f))
            .Rotation(trunk, (0, -10), (half, -8), (whole, -10))
            .Rotation(head, (0, 5), (half, 8), (whole, 5))
            .At(0.01f, puppet!.Step)
            .At(half, puppet.Step);
        return carries ? Hold(clip) : clip
            .Rotation(near.Upper, (0, -46), (half, 44), (whole, -46))
            .Rotation(near.Lower, (0, 70), (half, 84), (whole, 70))
            .Rotation(far.Upper, (0, 34), (half, -62), (whole, 34))
            .Rotation(far.Lower, (0, 84), (half, 74), (whole, 84))
            .Hand(near, HandShape.Fist)
            .Hand(far, HandShape.Fist);
    }
}
