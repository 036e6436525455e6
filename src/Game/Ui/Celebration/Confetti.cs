using Vostrel.Engine.Drawing;
using Vostrel.Engine.Particles;

namespace Pelorin.UI;

/// <summary>Paper in the colours of the bubbles. It is thrown up and sails down.</summary>
public sealed class Confetti
{
    private static readonly Color[] Colors =
        [.. new[] { "#FF62B4", "#3EC6F7", "#6FD44C", "#FFD22E", "#FF8B22", "#9C58F0", "#F0463A" }.Select(Color.FromHex)];

    private readonly ParticleSystem system;

    private Confetti(ParticleSystem system) => this.system = system;

    /// <param name="parent">Where it comes from.</param>
    /// <param name="direction">Degrees from the right, counter-clockwise.</param>
    /// <param name="spread">Degrees, half of them on each side of the direction.</param>
    public static Confetti Build(Node parent, float direction = 90, float spread = 150) =>
        new(parent.Add(new ParticleSystem
        {
            Sprites = Art.FindEffects("confetti-square", "confetti-strip", "confetti-dot", "confetti-curl"),
            PlaysWhenActivated = false,
            Lifetime = new(1.8f, 3.2f),
            Speed = new(7, 22),
            Size = new(0.2f, 0.42f),
            Shape = EmissionShape.Cone(direction, spread, width: 0.8f),
            Angle = new(0, 360),
            Spin = new(-320, 320),
            Gravity = 0.75f,
            Drag = 1.7f,
            ColorOverLife = new Gradient(Color.White, Color.White).WithAlpha((0.8f, 1), (1, 0)),
        }));

    public void Throw(int count)
    {
        foreach (var color in Colors)
        {
            system.Emit(count / Colors.Length, Vector2.Zero, color);
        }
    }
}
