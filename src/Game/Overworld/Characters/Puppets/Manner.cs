namespace Pelorin.Overworld;

/// <summary>How large somebody is, and how he gets about.</summary>
/// <param name="Walking">At an easy pace.</param>
/// <param name="Running">As fast as he can.</param>
internal sealed record Manner(Gait Walking, Gait Running)
{
    public static readonly Manner Adult = new(
        new Gait(Stride: 3.2f, Seconds: 1.1f, Contact: 0.58f, Lift: 0.3f, Tilt: 34),
        new Gait(Stride: 5, Seconds: 0.62f, Contact: 0.34f, Lift: 0.7f, Tilt: 50));

    public static readonly Manner Dog = new(
        new Gait(Stride: 1.7f, Seconds: 0.7f, Contact: 0.6f, Lift: 0.2f, Tilt: 30),
        new Gait(Stride: 3, Seconds: 0.42f, Contact: 0.36f, Lift: 0.34f, Tilt: 40));

    /// <summary>Units of the world for 100 units of the drawing, as the furniture has them.</summary>
    public float Scale { get; init; } = 0.57f;
}
