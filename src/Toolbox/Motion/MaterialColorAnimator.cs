/*
 * Blends the tint between two colours; the node must have a Drawable.
 */
namespace Pelorin.Utility.Animators;

/// <summary>Tints the drawable of its node.</summary>
public sealed class MaterialColorAnimator : BaseAnimator
{
    public Color StartValue { get; set; } = Color.White;

    public Color EndValue { get; set; } = Color.White;

    /// <summary>
    /// Clamped, so a curve that overshoots stays at the end colour.
    /// </summary>
    protected override void Sample(float sample) => Node.Get<Drawable>()!.Tint = Color.Lerp(StartValue, EndValue, Math.Clamp(sample, 0, 1));
}
