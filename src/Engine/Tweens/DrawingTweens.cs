/*
 * Makes tweens for drawables, whole nodes and cameras: each method hands Tween.To a node, the
 * object to change and a static getter and setter pair, which holds no target itself and so serves
 * many tweens.
 */
namespace Vostrel.Engine.Tweens;

public static class DrawingTweens
{
    internal static readonly Property<Drawable, float> Alpha = new(d => d.Alpha, (d, value) => d.Alpha = value);

    internal static readonly Property<Drawable, Color> Color = new(d => d.Color, (d, value) => d.Color = value);

    internal static readonly Property<Drawable, Color> Tint = new(d => d.Tint, (d, value) => d.Tint = value);

    /// <summary>
    /// Needs a GroupAlpha, which the FadeTo for nodes gets or adds before it makes the tween, so
    /// the node has one from that call on.
    /// </summary>
    internal static readonly Property<GroupAlpha, float> WholeAlpha = new(g => g.Alpha, (g, value) => g.Alpha = value);

    private static readonly Property<Camera, float> HalfHeight = new(c => c.HalfHeight, (c, value) => c.HalfHeight = value);

    public static Tween FadeTo(this Drawable drawable, float alpha, float seconds) =>
        Tween.To(drawable.Node, drawable, Alpha, alpha, seconds);

    public static Tween ColorTo(this Drawable drawable, Color color, float seconds) =>
        Tween.To(drawable.Node, drawable, Color, color, seconds);

    public static Tween TintTo(this Drawable drawable, Color tint, float seconds) =>
        Tween.To(drawable.Node, drawable, Tint, tint, seconds);

    /// <summary>Fades the node with all that lies below it.</summary>
    public static Tween FadeTo(this Node node, float alpha, float seconds) =>
        Tween.To(node, node.GetOrAdd<GroupAlpha>(), WholeAlpha, alpha, seconds);

    /// <summary>
    /// The end value is a half height, not a factor: from 5, a target of 2.5 halves it.
    /// </summary>
    public static Tween ZoomTo(this Camera camera, float halfHeight, float seconds) =>
        Tween.To(camera.Node, camera, HalfHeight, halfHeight, seconds);
}
