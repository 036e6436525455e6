/*
 * Sets up one particle system for each edge that confetti comes from, on a canvas of its own.
 * Build places all four, and Fire picks one by its type, colours it and plays it. None of them
 * plays by itself when activated.
 */
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Interface;
using Vostrel.Engine.Particles;

namespace Pelorin.BubbleMinigame;

/// <summary>Shoot confetti over the whole screen.</summary>
internal sealed class ConfettiCannons : Component
{
    /// <summary>
    /// Opaque for three quarters of a piece's life, then fading to nothing.
    /// </summary>
    private static readonly ParticleColor Fading = new Gradient(Color.White, Color.White).WithAlpha((0, 1), (0.75f, 1), (1, 0));

    /// <summary>
    /// Indexed by the enum's values, which therefore have to run from 0 without gaps.
    /// </summary>
    private readonly ParticleSystem[] cannons = new ParticleSystem[Enum.GetValues<ConfettiCanonType>().Length];

    public static ConfettiCannons Build(Node parent)
    {
        var canvas = new UiNode("confetti", parent);
        canvas.Add(new ScreenCanvas { Layer = Layer.SecondUI, Order = 100 });
        var cannons = new ConfettiCannons();
        // Directions are in degrees, with 90 pointing up. Left and right mirror each other (62 and
        // 180 - 62 = 118), and the top one rains down from just above the edge.
        cannons.Place(canvas, ConfettiCanonType.Left, new(0, 0.3f), direction: 62);
        cannons.Place(canvas, ConfettiCanonType.Right, new(1, 0.3f), direction: 118);
        cannons.Place(canvas, ConfettiCanonType.Top, new(0.5f, 1.02f), direction: 270);
        cannons.Place(canvas, ConfettiCanonType.Bottom, new(0.5f, 0), direction: 90);
        return canvas.Add(cannons);
    }

    /// <summary>
    /// Alpha is forced to 1, so only the fade over a piece's life makes it transparent.
    /// </summary>
    public void Fire(ConfettiCanonType type, Color color, Color otherColor)
    {
        var cannon = cannons[(int)type];
        cannon.StartColor = ParticleColor.Between(color.WithAlpha(1), otherColor.WithAlpha(1));
        cannon.Play();
    }

    private void Place(Node canvas, ConfettiCanonType type, Vector2 anchor, float direction)
    {
        // Rain trickles for 1.2 seconds at 55 a second, about 66 pieces, while the other cannons
        // throw 46 at once.
        var isRain = type == ConfettiCanonType.Top;
        var node = new UiNode($"confetti {type}", canvas) { Size = new(0) };
        node.AnchorTo(anchor.X, anchor.Y).AnchoredPosition = Vector2.Zero;
        cannons[(int)type] = node.Add(new ParticleSystem
        {
            Sprites = Art.FindEffects("confetti-curl", "confetti-dot", "confetti-square", "confetti-strip"),
            PlaysWhenActivated = false,
            Duration = isRain ? 1.2f : 0.12f,
            Burst = new(0, isRain ? 0 : 46),
            RatePerSecond = isRain ? 55 : 0,
            Lifetime = new(1.4f, 2.6f),
            Speed = isRain ? new(1, 3) : new(9, 24),
            Shape = isRain ? EmissionShape.Box(new(11, 0.5f), direction, 40) : EmissionShape.Cone(direction, 42, 0.6f),
            Size = new(0.24f, 0.5f),
            Angle = new(0, 360),
            Spin = new(-420, 420),
            Gravity = isRain ? 0.25f : 0.85f,
            Drag = isRain ? 0.6f : 1.9f,
            ColorOverLife = Fading,
        });
    }
}
