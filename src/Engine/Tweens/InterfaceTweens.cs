/*
 * Makes tweens for interface nodes, layout elements, images and sliders: each method passes
 * Tween.To a node, the object to change and the static property that reads and writes its value.
 */
namespace Vostrel.Engine.Tweens;

/// <summary>Places seen from the anchors, sizes, and what controls show.</summary>
public static class InterfaceTweens
{
    /// <summary>
    /// Writes both coordinates at once, so beside a tween of X or Y on the same node both would set
    /// that coordinate.
    /// </summary>
    private static readonly Property<UiNode, Vector2> Place = new(
        n => n.AnchoredPosition, (n, value) => n.AnchoredPosition = value);

    /// <summary>
    /// Reads the position again at each write and replaces X alone, so a tween of Y can run beside
    /// it: 5 written to (3, 7) gives (5, 7).
    /// </summary>
    private static readonly Property<UiNode, float> X = new(
        n => n.AnchoredPosition.X, (n, value) => n.AnchoredPosition = n.AnchoredPosition with { X = value });

    private static readonly Property<UiNode, float> Y = new(
        n => n.AnchoredPosition.Y, (n, value) => n.AnchoredPosition = n.AnchoredPosition with { Y = value });

    /// <summary>
    /// An unset share reads as 0 and so starts from there; once written, it is no longer null.
    /// </summary>
    private static readonly Property<LayoutElement, float> FlexibleWidth = new(
        e => e.FlexibleWidth ?? 0, (e, value) => e.FlexibleWidth = value);

    private static readonly Property<Image, float> FillAmount = new(i => i.FillAmount, (i, value) => i.FillAmount = value);

    private static readonly Property<Slider, float> Value = new(s => s.Value, (s, value) => s.Value = value);

    public static Tween MoveAnchoredTo(this UiNode node, Vector2 position, float seconds) =>
        Tween.To(node, node, Place, position, seconds);

    public static Tween MoveAnchoredXTo(this UiNode node, float x, float seconds) => Tween.To(node, node, X, x, seconds);

    public static Tween MoveAnchoredYTo(this UiNode node, float y, float seconds) => Tween.To(node, node, Y, y, seconds);

    /// <summary>Changes its share of the room that is left over in a row.</summary>
    public static Tween FlexibleWidthTo(this LayoutElement element, float share, float seconds) =>
        Tween.To(element.Node, element, FlexibleWidth, share, seconds);

    public static Tween FillTo(this Image image, float amount, float seconds) =>
        Tween.To(image.Node, image, FillAmount, amount, seconds);

    public static Tween ValueTo(this Slider slider, float value, float seconds) =>
        Tween.To(slider.Node, slider, Value, value, seconds);
}
