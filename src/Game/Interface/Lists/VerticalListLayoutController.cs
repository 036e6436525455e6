using System.Collections;

namespace Vostrel.Quorvath.Utility.UI.Lists;

/// <summary>One element below the other. A class derived from it can give each a height of its own.</summary>
public class VerticalListLayoutController : Component, IListLayoutController
{
    private readonly List<float> tops = [];
    private IList? measured;

    public Margins Padding { get; init; }

    public float Spacing { get; init; }

    public float ElementWidth { get; init; }

    public float ElementHeight { get; init; }

    /// <summary>Each is as wide as the content, in place of <see cref="ElementWidth"/>.</summary>
    public bool ElementFillWidth { get; init; }

    /// <summary>False where <see cref="GetElementSize"/> gives them different heights.</summary>
    protected virtual bool HasConstantElementHeight => true;

    private float ContentWidth => Node.Get<RecyclingView>()!.Content.Width;

    public virtual Rectangle GetElementArea(object element, IList list, int index)
    {
        var size = GetElementSize(element, list, index);
        return new(Padding.Left, -TopOf(list, index) - size.Y, size.X, size.Y);
    }

    public virtual Vector2 GetListSize(IList list)
    {
        var height = TopOf(list, list.Count) + Padding.Bottom - Spacing;
        return new(ElementFillWidth ? ContentWidth : ElementWidth + Padding.Left + Padding.Right, Math.Max(0, height));
    }

    public void ForgetSizes() => measured = null;

    protected virtual Vector2 GetElementSize(object element, IList list, int index) =>
        new(ElementFillWidth ? ContentWidth - Padding.Left - Padding.Right : ElementWidth, ElementHeight);

    private float TopOf(IList list, int index)
    {
        if (HasConstantElementHeight)
        {
            return Padding.Top + (ElementHeight + Spacing) * index;
        }

        if (measured != list)
        {
            Measure(list);
        }

        return tops[index];
    }

    /// <summary>Once for each refresh, so that a long list scrolls as easily as a short one.</summary>
    private void Measure(IList list)
    {
        measured = list;
        tops.Clear();
        tops.Add(Padding.Top);
        for (var i = 0; i < list.Count; i++)
        {
            tops.Add(tops[i] + GetElementSize(list[i]!, list, i).Y + Spacing);
        }
    }
}
