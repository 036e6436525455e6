namespace Pelorin.Overworld;

/// <summary>How feet move. One that touches the floor stays where it is while the body moves on.</summary>
/// <param name="Stride">The way that one cycle covers, in units of the figure.</param>
/// <param name="Seconds">How long a cycle takes at an easy pace.</param>
/// <param name="Contact">The share of a cycle for which a foot is on the floor.</param>
/// <param name="Lift">How high it is lifted.</param>
/// <param name="Tilt">Degrees by which the heel is lifted at the end of a step.</param>
internal sealed record Gait(float Stride, float Seconds, float Contact, float Lift, float Tilt)
{
    private static readonly Vector2 Toes = new(0.28f, -0.18f);
    private static readonly Vector2 Heel = new(-0.15f, -0.18f);

    /// <summary>Both feet of a pair move together, rather than one after the other.</summary>
    public bool IsHop { get; init; }

    /// <param name="phase">The part of the cycle, 0 as the foot comes down.</param>
    /// <param name="stride">The way of a whole cycle, as it is seen.</param>
    public FootPose FootAt(float phase, Vector2 stride)
    {
        phase -= MathF.Floor(phase);
        if (phase < Contact)
        {
            var part = phase / Contact;
            var landing = Math.Max(0, 1 - part * 6);
            var rolling = Math.Max(0, part - 0.55f) / 0.45f;
            return Pose(0.5f - part, 0, Tilt * (0.4f * landing - rolling * rolling));
        }

        var swing = (phase - Contact) / (1 - Contact);
        return Pose(Forward(swing), Lift * MathF.Sin(MathF.PI * swing), Tilt * (1.4f * Smooth(swing) - 1));

        FootPose Pose(float along, float lift, float tilt)
        {
            var onFloor = tilt < 0 ? Toes : Heel;
            var ankle = onFloor - Vector2.Transform(onFloor, Matrix3x2.CreateRotation(tilt * (MathF.PI / 180)));
            return new(stride * (Contact * along) + new Vector2(0, lift) + ankle, tilt);
        }
    }

    /// <summary>From -0.5 to 0.5, leaving and meeting the floor at the speed at which it goes by.</summary>
    private float Forward(float t)
    {
        var slope = (Contact - 1) / Contact;
        return slope * t * (1 - t) * (1 - 2 * t) + Smooth(t) - 0.5f;
    }

    private static float Smooth(float t) => t * t * (3 - 2 * t);
}
