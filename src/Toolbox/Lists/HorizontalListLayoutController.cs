/*
 * Computes the place of each element and the size of the whole list from fixed measures and the
 * index alone. Both methods have to count padding and spacing alike, or the content would not end
 * where its last element does.
 */
using System.Collections;

namespace Vostrel.Quorvath.Utility.UI.Lists;

/// <summary>One element beside the other.</summary>
public sealed class HorizontalListLayoutController : Component, IListLayoutController
{
    public Margins Padding { get; init; }

    public float Spacing { get; init; }

    public float ElementWidth { get; init; }

    public float ElementHeight { get; init; }

    /// <summary>Each is as high as the content, in place of <see cref="ElementHeight"/>.</summary>
    public bool ElementFillHeight { get; init; }

    /// <summary>
    /// The node must also carry a RecyclingView.
    /// </summary>
    private float ContentHeight => Node.Get<RecyclingView>()!.Content.Height;

    public Rectangle GetElementArea(object element, IList list, int index)
    {
        var height = ElementFillHeight ? ContentHeight - Padding.Top - Padding.Bottom : ElementHeight;
        // Y counts downwards from the top as a negative number: a top padding of 10 and a height
        // of 50 give -60.
        return new(Padding.Left + (ElementWidth + Spacing) * index, -Padding.Top - height, ElementWidth, height);
    }

    /// <summary>
    /// Only gaps between elements count: three of 100 with a spacing of 10 need 320 plus padding.
    /// Max keeps an empty list from a negative width.
    /// </summary>
    public Vector2 GetListSize(IList list) => new(
        Math.Max(0, Padding.Left + Padding.Right + (ElementWidth + Spacing) * list.Count - Spacing),
        ElementFillHeight ? ContentHeight : ElementHeight + Padding.Top + Padding.Bottom);
}
