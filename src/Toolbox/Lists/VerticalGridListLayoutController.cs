/*
 * Places elements row by row from the left, with the number per row taken from the current content
 * width, so a change of width moves elements to other rows. Both methods share that number and
 * therefore agree on the rows.
 */
using System.Collections;

namespace Vostrel.Quorvath.Utility.UI.Lists;

/// <summary>Rows of as many elements as find room.</summary>
public sealed class VerticalGridListLayoutController : Component, IListLayoutController
{
    public Margins Padding { get; init; }

    public Vector2 ElementSize { get; init; }

    public Vector2 Spacing { get; init; }

    private float ContentWidth => Node.Get<RecyclingView>()!.Content.Width;

    /// <summary>
    /// At least one, even if the content is narrower than an element, as the methods below divide
    /// by it.
    /// </summary>
    private int ElementsPerRow => Math.Max(1, (int)(ContentWidth / (ElementSize.X + Spacing.X)));

    public Rectangle GetElementArea(object element, IList list, int index)
    {
        // With 3 per row, index 7 lands in row 2, column 1, both counted from 0.
        var (row, column) = Math.DivRem(index, ElementsPerRow);
        var top = Padding.Top + (ElementSize.Y + Spacing.Y) * row;
        return new(Padding.Left + (ElementSize.X + Spacing.X) * column, -top - ElementSize.Y, ElementSize.X, ElementSize.Y);
    }

    public Vector2 GetListSize(IList list)
    {
        // Rounds up: 7 elements at 3 per row take 3 rows.
        var rows = (list.Count + ElementsPerRow - 1) / ElementsPerRow;
        return new(ContentWidth, Padding.Top + Padding.Bottom + (ElementSize.Y + Spacing.Y) * rows - Spacing.Y);
    }
}
