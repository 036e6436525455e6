namespace Vostrel.Engine.Particles;

/// <summary>A colour or gradient for all particles, or two of them, between which each particle has a place of its own.</summary>
public readonly record struct ParticleColor
{
    private readonly Color color;
    private readonly Color otherColor;
    private readonly Gradient? gradient;
    private readonly Gradient? otherGradient;

    private ParticleColor(Color color, Color otherColor, Gradient? gradient, Gradient? otherGradient)
    {
        this.color = color;
        this.otherColor = otherColor;
        this.gradient = gradient;
        this.otherGradient = otherGradient;
    }

    public static implicit operator ParticleColor(Color color) => Between(color, color);

    public static implicit operator ParticleColor(Gradient gradient) => Between(gradient, gradient);

    public static ParticleColor Between(Color one, Color other) => new(one, other, null, null);

    public static ParticleColor Between(Gradient one, Gradient other) => new(default, default, one, other);

    /// <param name="time">0 to 1 along the gradients.</param>
    /// <param name="blend">0 for the first, 1 for the second.</param>
    internal Color At(float time, float blend)
    {
        if (gradient == null)
        {
            return color == otherColor ? color : Color.Lerp(color, otherColor, blend);
        }

        var first = gradient[time];
        return gradient == otherGradient ? first : Color.Lerp(first, otherGradient![time], blend);
    }
}
