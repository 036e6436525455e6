/*
 * Draws a storyline as a panel with its name above a StepRow of RewardInterval steps.
 * UpdateDisplay fills the steps made so far and remembers their number, which AnimateAdvance and
 * AnimateFinish use as the index of the step to fill. Both are routines that do nothing until they
 * are run, and neither raises the remembered number.
 */
using System.Collections;

namespace Pelorin.UI.Popups.Storylines;

/// <summary>Shows how far the player has come in a section of a storyline.</summary>
public sealed class StorylineBanner : Component
{
    private const float HeaderHeight = 84;
    private const float LargestStep = 140;
    private const float Margin = 28;

    private StepRow steps = null!;
    /// <summary>
    /// Count of filled steps, and so the index of the next: at 3, steps 0 to 2 are filled and the
    /// animations fill step 3. It must be below RewardInterval when they run.
    /// </summary>
    private int currentProgress;

    public static StorylineBanner Build(Node parent, StorylinesTemplate storyline, float width)
    {
        var look = StorylineLook.Of(storyline);
        var node = new UiNode("storyline", parent) { Size = new(width, 100) };
        node.Add(new Image(Art.Find("interface/panels/soft")) { Color = look.SecondaryColor });
        var title = new UiNode("title", node) { Size = new(width - 260, HeaderHeight), Pivot = new(0.5f, 1) };
        title.AnchorTo(0.5f, 1).AnchoredPosition = new(0, -16);
        title.Add(new Label
        {
            Text = LocaUtilities.GetTranslation($"popup_storylines_name_{storyline.ArtKey}"),
            Style = new() { Size = 52, Color = look.FontColor },
            SmallestSize = 30,
            Wraps = false,
        });
        title.Add(new TextMove { Offset = new(0, 12), DelayBetweenLetters = 0.03f, InTransition = new(0.15f, Ease.OutSine), OutTransition = new(0.25f, Ease.InSine) });

        // Many steps shrink to fit: at width 800, five of them get (744 - 4 * 22) / 5 = 131.2
        // each, less than LargestStep.
        var steps = StepRow.Build(node, look.Icon, look.PrimaryColor, storyline.RewardInterval, width - 2 * Margin, LargestStep);
        ((UiNode)steps.Node).AnchorTo(0.5f, 0).AnchoredPosition = new(0, Margin + steps.Height / 2);
        // Replaces the provisional 100, since the height of the steps is known only now: steps of
        // 140 give 84 + 140 + 56 = 280.
        node.Height = HeaderHeight + steps.Height + 2 * Margin;
        return node.Add(new StorylineBanner { steps = steps });
    }

    public void UpdateDisplay(int progress)
    {
        currentProgress = progress;
        steps.UpdateDisplay(progress);
    }

    /// <summary>One step more.</summary>
    public IEnumerator AnimateAdvance() => steps.Fill(currentProgress);

    /// <summary>The last step of the section, after which all of them are gathered.</summary>
    public IEnumerator AnimateFinish()
    {
        // Has to end first, because Collect scales the same icon and tick that Fill is still
        // moving.
        yield return steps.Fill(currentProgress);
        yield return steps.Collect();
    }
}
