namespace Vostrel.Engine.Drawing;

/// <summary>One entry of the sorted list of all that is shown, and the canvas it lies on, if any.</summary>
public readonly record struct DrawnItem(Drawable Drawable, Canvas? Canvas);
