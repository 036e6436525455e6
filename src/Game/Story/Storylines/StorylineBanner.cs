using System.Collections;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Interface;
using Vostrel.Engine.Text;
using Vostrel.Engine.Tweens;

namespace Pelorin.UI.Popups.Storylines;

/// <summary>Shows how far the player has come in a section of a storyline.</summary>
public sealed class StorylineBanner : Component
{
    private const float HeaderHeight = 84;
    private const float LargestStep = 140;
    private const float Spacing = 22;
    private const float AdvanceSeconds = 0.5f;

    private IReadOnlyList<StorylineItem> items = [];
    private Slider barSlider = null!;
    private int currentProgress;

    public static StorylineBanner Build(UiNode parent, StorylinesTemplate storyline, float width)
    {
        var look = StorylineLook.Of(storyline);
        var count = storyline.RewardInterval;
        var step = Math.Min(LargestStep, (width - 48 - Spacing * (count - 1)) / count);
        var node = new UiNode("storyline", parent) { Size = new(width, HeaderHeight + step + 64) };
        node.Add(new Image(Runtime.Platform.Assets.Get<Sprite>("interface/panels/inset")) { Color = look.SecondaryColor });
        var title = new UiNode("title", node) { Size = new(width - 80, HeaderHeight), Pivot = new(0.5f, 1) };
        title.AnchorTo(0.5f, 1).AnchoredPosition = new(0, -16);
        title.Add(new Label
        {
            Text = LocaUtilities.GetTranslation($"popup_storylines_name_{storyline.ArtKey}"),
            Style = new() { Size = 52, Color = look.FontColor },
            SmallestSize = 30,
            Wraps = false,
        });

        var row = new UiNode("steps", node) { Size = new(count * step + (count - 1) * Spacing, step), Pivot = new(0.5f, 0) };
        row.AnchorTo(0.5f, 0).AnchoredPosition = new(0, 30);
        var bar = AddBar(row, look, step, count);
        var items = Enumerable.Range(0, count).Select(i => AddStep(row, look, step, i)).ToList();
        return node.Add(new StorylineBanner { items = items, barSlider = bar });
    }

    public void UpdateDisplay(int progress)
    {
        currentProgress = progress;
        barSlider.Value = progress;
        for (var i = 0; i < items.Count; i++)
        {
            items[i].UpdateDisplay(i < progress);
        }
    }

    /// <summary>One step more.</summary>
    public IEnumerator AnimateAdvance()
    {
        barSlider.ValueTo(currentProgress + 1, AdvanceSeconds);
        yield return items[currentProgress].Fill();
    }

    /// <summary>The last step of the section, after which all of them are gathered.</summary>
    public IEnumerator AnimateFinish()
    {
        yield return AnimateAdvance();
        var gathering = new Sequence(Node);
        foreach (var item in items)
        {
            item.Collect(gathering);
        }

        yield return gathering;
    }

    /// <summary>From the middle of the first step to that of the last.</summary>
    private static Slider AddBar(UiNode row, StorylineLook look, float step, int count)
    {
        var bar = new UiNode("bar", row).Stretch(step / 2, step * 0.42f, step / 2, step * 0.42f);
        bar.Add(new Image(Sprite.Solid) { Color = look.PrimaryColor.WithAlpha(0.35f) });
        var fill = new UiNode("fill", bar).Stretch();
        fill.Add(new Image(Sprite.Solid) { Color = look.PrimaryColor });
        return bar.Add(new Slider { Fill = fill, Minimum = 1, Maximum = Math.Max(2, count), Interactable = false });
    }

    private static StorylineItem AddStep(UiNode row, StorylineLook look, float step, int index)
    {
        var item = StorylineItem.Build(row, look.Icon, step);
        ((UiNode)item.Node).AnchorTo(0, 0.5f).AnchoredPosition = new(step / 2 + index * (step + Spacing), 0);
        return item;
    }
}
