namespace Pelorin.UI;

/// <summary>Paper that is thrown up and sails down.</summary>
public sealed class Confetti
{
    /// <summary>Those of the bubbles.</summary>
    private static readonly Color[] AllColors =
        [.. new[] { "#FF62B4", "#3EC6F7", "#6FD44C", "#FFD22E", "#FF8B22", "#9C58F0", "#F0463A" }.Select(Color.FromHex)];

    private readonly ParticleSystem system;

    private Confetti(ParticleSystem system) => this.system = system;

    /// <param name="parent">Where it comes from.</param>
    /// <param name="direction">Degrees from the right, counter-clockwise.</param>
    /// <param name="spread">Degrees, half of them on each side of the direction.</param>
    /// <param name="width">Of the place that it comes from, in units of the world.</param>
    /// <param name="longestSeconds">After which the last piece has gone.</param>
    public static Confetti Build(Node parent, float direction = 90, float spread = 150, float width = 0.8f, float longestSeconds = 3.2f) =>
        new(parent.Add(new ParticleSystem
        {
            Sprites = Art.FindEffects("confetti-square", "confetti-strip", "confetti-dot", "confetti-curl"),
            PlaysWhenActivated = false,
            Lifetime = new(0.56f * longestSeconds, longestSeconds),
            Speed = new(7, 22),
            Size = new(0.22f, 0.48f),
            Shape = EmissionShape.Cone(direction, spread, width),
            Angle = new(0, 360),
            Spin = new(-320, 320),
            Gravity = 0.75f,
            Drag = 1.7f,
            ColorOverLife = new Gradient(Color.White, Color.White).WithAlpha((0.8f, 1), (1, 0)),
        }));

    /// <param name="colors">All that there are if left out.</param>
    public void Throw(int count, params ReadOnlySpan<Color> colors)
    {
        foreach (var color in colors.IsEmpty ? AllColors : colors)
        {
            system.Emit(count / (colors.IsEmpty ? AllColors.Length : colors.Length), Vector2.Zero, color);
        }
    }
}
