/*
 * Builds a step from layered pictures and switches it between empty and filled. The empty plate
 * and the shaded icon stay, while the filled picture and the tick above them are turned on and
 * off. UpdateDisplay sets a state at once; UpdateDisplayAnimated gets there through Fill or Empty.
 * Collect adds the step's part to a sequence that StepRow shares among its steps.
 */
namespace Pelorin.UI.Popups.Storylines;

/// <summary>One step of a section: empty, or filled and ticked off.</summary>
public sealed class StorylineItem : Component
{
    /// <summary>
    /// The running Fill or Empty, held so that UpdateDisplay can stop it. The tweens of Collect
    /// belong to the caller's sequence and are not held here.
    /// </summary>
    private Tween updateDisplayTween;
    private Node filledIcon = null!;
    private Node checkmark = null!;
    private ParticleSystem sparks = null!;

    public static StorylineItem Build(UiNode parent, Sprite? icon, float size)
    {
        var node = new UiNode("step", parent) { Size = new(size) };
        new UiNode("empty", node).Stretch().Add(new Image(Art.Find("interface/plates/empty")) { KeepsAspect = true });
        new UiNode("shade", node).Stretch(size * 0.2f).Add(new Image(icon) { KeepsAspect = true, Color = Color.FromHex("#B79A7C").WithAlpha(0.55f) });
        var filled = new UiNode("filled", node).Stretch();
        filled.Add(new Image(Art.Find("interface/plates/honey")) { KeepsAspect = true });
        new UiNode("icon", filled).Stretch(size * 0.18f).Add(new Image(icon) { KeepsAspect = true });
        var tick = new UiNode("tick", node) { Size = new(size * 0.46f) };
        tick.AnchorTo(0.86f, 0.14f).AnchoredPosition = Vector2.Zero;
        tick.Add(new Image(Art.Find("interface/controls/check")) { KeepsAspect = true });
        return node.Add(new StorylineItem { filledIcon = filled, checkmark = tick, sparks = BuildSparks(node) });
    }

    public void UpdateDisplay(bool isIconActive)
    {
        // A Fill or Empty that ran on would change the scales again after the state was set.
        updateDisplayTween.Kill();
        filledIcon.Active = checkmark.Active = isIconActive;
        // Empty and Collect leave pictures at scale 0; without this the step would be active again
        // but invisible.
        filledIcon.LocalScale = checkmark.LocalScale = Vector2.One;
    }

    /// <summary>Fills with a pop and is ticked off, or is taken back.</summary>
    public Tween UpdateDisplayAnimated(bool isIconActive) => updateDisplayTween = isIconActive ? Fill() : Empty();

    /// <summary>The section is complete: what was gathered goes into the box.</summary>
    public void Collect(Sequence sequence) => sequence
        .Insert(0.3f, filledIcon.PunchScale(new Vector2(0.2f, 0), 0.3f, vibrato: 1))
        .Insert(0.5f, filledIcon.ScaleTo(0, 0.3f))
        .Insert(0.5f, checkmark.ScaleTo(0, 0.2f))
        .Insert(0.5f, sparks.Play);

    private Tween Fill()
    {
        // Must come before the scales are set to 0, as it stops the old tween and puts them back
        // to 1.
        UpdateDisplay(true);
        sparks.Play();
        filledIcon.LocalScale = checkmark.LocalScale = Vector2.Zero;
        // The icon overshoots to 1.5 by 0.3 s and settles by 1.1 s. The tick starts at 0.5 s,
        // peaks at 0.6 s and also settles at 1.1 s, which is the length of the whole.
        return new Sequence(Node)
            .Append(filledIcon.ScaleTo(1.5f, 0.3f))
            .Append(filledIcon.ScaleTo(1, 0.8f).SetEase(Ease.Elastic(1, 0.3f)))
            .Insert(0.5f, checkmark.ScaleTo(1.5f, 0.1f))
            .Insert(0.6f, checkmark.ScaleTo(1, 0.5f).SetEase(Ease.Elastic(2, 0.3f)));
    }

    private Tween Empty()
    {
        // Starts from the filled look at full scale, whatever was shown before, so that there is
        // an icon to shrink.
        UpdateDisplay(true);
        checkmark.Active = false;
        // Only once the icon has shrunk is it turned off, and its scale goes back to 1 for the
        // next time.
        return filledIcon.ScaleTo(0, 0.5f).AddComplete(() => UpdateDisplay(false));
    }

    private static ParticleSystem BuildSparks(UiNode step) =>
        Sparkles.Build(new UiNode("sparks", step), count: 18, reach: 1.2f);
}
