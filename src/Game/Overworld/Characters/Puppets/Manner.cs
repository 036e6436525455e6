/*
 * Supplies shared sets of measurements for kinds of figures, each with two gaits and a scale.
 * Stride and Seconds belong together: Pace divides the one by the other to get the speed at which
 * steps need no fitting, and Person takes Seconds as the length of its walking and running clips.
 * Whoever changes one of the two also changes that speed.
 */
namespace Pelorin.Overworld;

/// <summary>How large somebody is, and how he gets about.</summary>
/// <param name="Walking">At an easy pace.</param>
/// <param name="Running">As fast as he can.</param>
internal sealed record Manner(Gait Walking, Gait Running)
{
    /// <summary>
    /// At an easy pace this is 3.2 / 1.1, or about 2.9 units of the figure a second, and running 5
    /// / 0.62, or about 8.1. The scale stays at its default of 0.57.
    /// </summary>
    public static readonly Manner Adult = new(
        new Gait(Stride: 3.2f, Seconds: 1.1f, Contact: 0.58f, Lift: 0.3f, Tilt: 34),
        new Gait(Stride: 5, Seconds: 0.62f, Contact: 0.34f, Lift: 0.7f, Tilt: 50));

    public static readonly Manner Old = new(
        new Gait(Stride: 2.3f, Seconds: 1.15f, Contact: 0.62f, Lift: 0.16f, Tilt: 22),
        new Gait(Stride: 3.2f, Seconds: 0.6f, Contact: 0.44f, Lift: 0.34f, Tilt: 34));

    public static readonly Manner Child = new(
        new Gait(Stride: 2, Seconds: 0.75f, Contact: 0.56f, Lift: 0.24f, Tilt: 34),
        new Gait(Stride: 3.2f, Seconds: 0.46f, Contact: 0.34f, Lift: 0.5f, Tilt: 50));

    public static readonly Manner Dog = new(
        new Gait(Stride: 1.7f, Seconds: 0.7f, Contact: 0.6f, Lift: 0.2f, Tilt: 30),
        new Gait(Stride: 3, Seconds: 0.42f, Contact: 0.36f, Lift: 0.34f, Tilt: 40));

    public static readonly Manner Cat = new(
        new Gait(Stride: 1.5f, Seconds: 0.8f, Contact: 0.62f, Lift: 0.16f, Tilt: 30),
        new Gait(Stride: 2.8f, Seconds: 0.4f, Contact: 0.34f, Lift: 0.3f, Tilt: 40));

    /// <summary>
    /// Has to stand below Cat: static fields are set from top to bottom, and copying a Cat that is
    /// still null would throw. Both gaits stay those of Cat.
    /// </summary>
    public static readonly Manner Kitten = Cat with { Scale = 0.39f };

    public static readonly Manner Bunny = new(
        new Gait(Stride: 1.3f, Seconds: 0.62f, Contact: 0.4f, Lift: 0.3f, Tilt: 40) { IsHop = true },
        new Gait(Stride: 2.2f, Seconds: 0.4f, Contact: 0.3f, Lift: 0.45f, Tilt: 50) { IsHop = true }) { Scale = 0.46f };

    public static readonly Manner Dormouse = new(
        new Gait(Stride: 0.8f, Seconds: 0.34f, Contact: 0.56f, Lift: 0.12f, Tilt: 26),
        new Gait(Stride: 1.6f, Seconds: 0.26f, Contact: 0.36f, Lift: 0.22f, Tilt: 40)) { Scale = 0.4f };

    public static readonly Manner Parrot = new(
        new Gait(Stride: 0.7f, Seconds: 0.42f, Contact: 0.4f, Lift: 0.14f, Tilt: 20) { IsHop = true },
        new Gait(Stride: 1.6f, Seconds: 0.36f, Contact: 0.3f, Lift: 0.3f, Tilt: 20) { IsHop = true }) { Scale = 0.52f };

    /// <summary>Units of the world for 100 units of the drawing, as the furniture has them.</summary>
    public float Scale { get; init; } = 0.57f;
}
