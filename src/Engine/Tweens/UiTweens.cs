/*
 * Starts tweens of a node's anchored position and size. Each extension method hands Tween.To the
 * node, a shared Property that reads and writes the value, the end value and the seconds. No start
 * value is given here, because ValueMotion reads it through the Property on its first write.
 */
using Vostrel.Engine.Interface;

namespace Vostrel.Engine.Tweens;

/// <summary>Places seen from the anchors, and sizes.</summary>
public static class UiTweens
{
    private static readonly Property<UiNode, Vector2> Place = new(
        n => n.AnchoredPosition, (n, value) => n.AnchoredPosition = value);

    /// <summary>
    /// Reads the whole position again at each write and replaces one part, so tweens of X and Y can
    /// run together on one node. With (3, 5) and a new X of 4, it writes (4, 5).
    /// </summary>
    private static readonly Property<UiNode, float> X = new(
        n => n.AnchoredPosition.X, (n, value) => n.AnchoredPosition = n.AnchoredPosition with { X = value });

    private static readonly Property<UiNode, float> Y = new(
        n => n.AnchoredPosition.Y, (n, value) => n.AnchoredPosition = n.AnchoredPosition with { Y = value });

    private static readonly Property<UiNode, Vector2> Size = new(n => n.Size, (n, value) => n.Size = value);

    private static readonly Property<UiNode, float> Width = new(n => n.Width, (n, value) => n.Width = value);

    private static readonly Property<UiNode, float> Height = new(n => n.Height, (n, value) => n.Height = value);

    /// <summary>
    /// Writes both parts each time, so beside a tween of X or Y the one made later shows.
    /// </summary>
    public static Tween MoveAnchoredTo(this UiNode node, Vector2 position, float seconds) =>
        Tween.To(node, node, Place, position, seconds);

    public static Tween MoveAnchoredXTo(this UiNode node, float x, float seconds) => Tween.To(node, node, X, x, seconds);

    public static Tween MoveAnchoredYTo(this UiNode node, float y, float seconds) => Tween.To(node, node, Y, y, seconds);

    public static Tween SizeTo(this UiNode node, Vector2 size, float seconds) => Tween.To(node, node, Size, size, seconds);

    public static Tween WidthTo(this UiNode node, float width, float seconds) => Tween.To(node, node, Width, width, seconds);

    public static Tween HeightTo(this UiNode node, float height, float seconds) =>
        Tween.To(node, node, Height, height, seconds);
}
