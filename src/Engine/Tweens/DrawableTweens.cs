/*
 * Makes tweens for a drawable's alpha and colour: each method hands Tween.To the drawable's node,
 * the drawable itself, a shared getter and setter pair, the end value and the seconds.
 */
using Vostrel.Engine.Drawing;

namespace Vostrel.Engine.Tweens;

public static class DrawableTweens
{
    internal static readonly Property<Drawable, float> Alpha = new(d => d.Alpha, (d, value) => d.Alpha = value);

    internal static readonly Property<Drawable, Color> Color = new(d => d.Color, (d, value) => d.Color = value);

    public static Tween FadeTo(this Drawable drawable, float alpha, float seconds) =>
        Tween.To(drawable.Node, drawable, Alpha, alpha, seconds);

    public static Tween ColorTo(this Drawable drawable, Color color, float seconds) =>
        Tween.To(drawable.Node, drawable, Color, color, seconds);
}
