/*
 * Draws the items of a frame either one by one or with the help of two stored surfaces. Begin
 * empties the list, Add fills it, and Draw asks Rests which way to take. If the frame rests, the
 * picture of the still items is laid down first; then, in each region of movement, the backdrop
 * covers it and the items from there to the front are drawn again. The surfaces are kept from
 * frame to frame, while the list must be filled anew for each.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>
/// Keeps a picture of all that stands still in the world, and one of what lies behind everybody who moves. While the
/// camera rests, a frame then only draws those who move, and whatever stands among them.
/// </summary>
internal sealed class StillLife(Painter painter)
{
    /// <summary>With fewer things, a whole picture costs more than it saves.</summary>
    private const int FewestThings = 20;

    /// <summary>Of the whole picture. If more of it moves, everything is drawn as usual.</summary>
    private const float MostMovement = 0.6f;

    private readonly List<SeenItem> seen = [];
    private readonly PixelRegions movement = new();
    private RenderTarget? target;
    private (int Width, int Height) size;
    private SKSurface? picture;
    private SKSurface? backdrop;
    /// <summary>
    /// Items before this index are in the backdrop, and redrawing over it starts here.
    /// </summary>
    private int backdropItems;
    private int picturedLook;
    private int lastLook;

    public void Begin() => seen.Clear();

    /// <summary>From back to front.</summary>
    public void Add(in DrawnItem item) => seen.Add(new(item, default));

    public void Draw(RenderTarget newTarget, View view, SKColor background)
    {
        if (target != newTarget || size != (newTarget.Width, newTarget.Height))
        {
            picture?.Dispose();
            backdrop?.Dispose();
            (picture, backdrop, target, size) = (null, null, newTarget, (newTarget.Width, newTarget.Height));
        }

        // Must be set before Rests, which measures the movement in pixels with it.
        painter.ToPixels = view.ToPixels(newTarget.Height);
        if (!Rests(view))
        {
            DrawItems();
            return;
        }

        var behind = CountBehindMovement();
        // If the first mover goes back from index 12 to 8, the backdrop would hold items 8 to 11,
        // which belong in front of it, so both are painted again. If it comes forward to 20, the
        // backdrop still serves, as everything from 12 on is drawn over it anyway.
        if (picture == null || picturedLook != lastLook || behind < backdropItems)
        {
            (picturedLook, backdropItems) = (lastLook, behind);
            Paint(picture ??= newTarget.MakeSurface(), background, seen.Count);
            Paint(backdrop ??= newTarget.MakeSurface(), background, behind);
            // Paint has pointed the painter at the surfaces; the clips and items below must go to
            // the target again.
            painter.Begin(newTarget.Canvas);
        }

        newTarget.Canvas.ResetMatrix();
        newTarget.Canvas.DrawSurface(picture, 0, 0);
        foreach (var region in movement.All)
        {
            painter.PushClip(region);
            // The picture also shows still items that belong in front of a mover. The backdrop
            // wipes them out here, so that they can be drawn again in their order.
            newTarget.Canvas.DrawSurface(backdrop, 0, 0);
            var area = Rectangle.Between(new(region.Left, region.Top), new(region.Right, region.Bottom));
            DrawItems(area, backdropItems);
            painter.Pop();
        }
    }

    private int CountBehindMovement()
    {
        var first = seen.FindIndex(item => !item.IsStill);
        return first < 0 ? seen.Count : first;
    }

    private void Paint(SKSurface surface, SKColor background, int items)
    {
        painter.Begin(surface.Canvas);
        surface.Canvas.Clear(background);
        foreach (var item in CollectionsMarshal.AsSpan(seen)[..items])
        {
            if (item.IsStill)
            {
                Draw(item);
            }
        }

        painter.End();
    }

    /// <summary>Nothing but those who move looks other than in the frame before.</summary>
    private bool Rests(View view)
    {
        var look = new HashCode();
        look.Add(view);
        look.Add(size);
        var things = 0;
        foreach (var item in CollectionsMarshal.AsSpan(seen))
        {
            if (item.IsStill)
            {
                look.Add(item.Drawable.Look);
                things++;
            }
        }

        // The new look is stored whatever the answer is: a change costs one frame drawn as usual,
        // and the next one with an equal look can rest.
        var before = lastLook;
        lastLook = look.ToHashCode();
        return lastLook == before && things >= FewestThings && FindMovement() < MostMovement * size.Width * size.Height;
    }

    /// <summary>Returns how many pixels it covers.</summary>
    private int FindMovement()
    {
        movement.Clear();
        foreach (ref var item in CollectionsMarshal.AsSpan(seen))
        {
            // Still items need their pixels too, because DrawItems chooses by them what to redraw
            // in a region. The ref writes them back into the list.
            item = item with { Pixels = item.Drawable.SeenBounds.TransformedBounds(painter.ToPixels) };
            if (!item.IsStill)
            {
                movement.Add(item.Pixels);
            }
        }

        return movement.Area;
    }

    private void DrawItems(Rectangle? area = null, int from = 0)
    {
        foreach (var item in CollectionsMarshal.AsSpan(seen)[from..])
        {
            // Without an area the comparison gives null, which is not false, so everything is
            // drawn and no pixels need to be known.
            if (area?.Overlaps(item.Pixels) != false)
            {
                Draw(item);
            }
        }
    }

    private void Draw(in SeenItem item)
    {
        painter.Opacity = item.Item.Group?.Total ?? 1;
        item.Drawable.DrawGuarded(painter);
        painter.Opacity = 1;
    }

    private readonly record struct SeenItem(DrawnItem Item, Rectangle Pixels)
    {
        public Drawable Drawable => Item.Drawable;

        /// <summary>
        /// Whatever has a group counts as moving: it stays out of both surfaces and is drawn in
        /// each frame with the group's current opacity.
        /// </summary>
        public bool IsStill => Drawable.IsStill && Item.Group == null;
    }
}
