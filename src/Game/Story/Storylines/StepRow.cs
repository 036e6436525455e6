using System.Collections;

namespace Pelorin.UI.Popups.Storylines;

/// <summary>Steps side by side, with a bar behind them that reaches to the last one that was made.</summary>
public sealed class StepRow : Component
{
    private const float Spacing = 22;
    private const float AdvanceSeconds = 0.5f;

    private IReadOnlyList<StorylineItem> items = [];
    private Slider barSlider = null!;

    public float Height => ((UiNode)Node).Height;

    /// <param name="parent">What it lies on.</param>
    /// <param name="icon">Of every step.</param>
    /// <param name="color">Of the bar.</param>
    /// <param name="count">How many steps.</param>
    /// <param name="width">Of the whole row.</param>
    /// <param name="largestStep">A few steps don't fill the row.</param>
    public static StepRow Build(Node parent, Sprite? icon, Color color, int count, float width, float largestStep)
    {
        var size = Math.Min(largestStep, (width - Spacing * (count - 1)) / count);
        var node = new UiNode("steps", parent) { Size = new(count * (size + Spacing) - Spacing, size) };
        var bar = AddBar(node, color, size, count);
        return node.Add(new StepRow { barSlider = bar, items = [.. Enumerable.Range(0, count).Select(i => AddStep(node, icon, size, i))] });
    }

    public void UpdateDisplay(int progress)
    {
        barSlider.Value = progress;
        for (var i = 0; i < items.Count; i++)
        {
            items[i].UpdateDisplay(i < progress);
        }
    }

    public Vector2 PositionOf(int index) => items[index].Node.Position;

    /// <summary>The bar reaches the step, which fills.</summary>
    public IEnumerator Fill(int index)
    {
        barSlider.ValueTo(index + 1, AdvanceSeconds);
        yield return items[index].UpdateDisplayAnimated(true);
    }

    /// <summary>All steps are made: they are gathered.</summary>
    public Tween Collect()
    {
        var gathering = new Sequence(Node);
        foreach (var item in items)
        {
            item.Collect(gathering);
        }

        return gathering;
    }

    /// <summary>From the middle of the first step to that of the last.</summary>
    private static Slider AddBar(UiNode row, Color color, float size, int count)
    {
        var bar = new UiNode("bar", row).Stretch(size / 2, size * 0.42f, size / 2, size * 0.42f);
        bar.Add(new Image(Sprite.Solid) { Color = color.WithAlpha(0.35f) });
        var fill = new UiNode("fill", bar).Stretch();
        fill.Add(new Image(Sprite.Solid) { Color = color });
        return bar.Add(new Slider { Fill = fill, Minimum = 1, Maximum = Math.Max(2, count), Interactable = false });
    }

    private static StorylineItem AddStep(UiNode row, Sprite? icon, float size, int index)
    {
        var item = StorylineItem.Build(row, icon, size);
        ((UiNode)item.Node).AnchorTo(0, 0.5f).AnchoredPosition = new(size / 2 + index * (size + Spacing), 0);
        return item;
    }
}
