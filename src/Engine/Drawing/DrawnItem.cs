namespace Vostrel.Engine.Drawing;

/// <summary>One entry of the sorted list of all that is shown.</summary>
/// <param name="Drawable">What is shown.</param>
/// <param name="Canvas">The canvas it lies on, if any.</param>
/// <param name="Clip">The innermost area that it is cut to, if any.</param>
/// <param name="Group">The innermost group that it fades with, if any.</param>
/// <param name="Masks">The masks that shape it, as a part of the list that goes with this one.</param>
public readonly record struct DrawnItem(Drawable Drawable, Canvas? Canvas, ClipArea? Clip, GroupAlpha? Group, Range Masks);
