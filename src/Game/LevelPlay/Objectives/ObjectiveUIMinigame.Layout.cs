/*
 * Builds the header counter as an inset panel with a picture and a number side by side, and plays
 * its finish. Build sizes both by the width it gets and hands the parts to the component, tick and
 * sparks included, so ShowCompleted relies on an instance made by Build.
 */
namespace Pelorin.BubbleMinigame;

public sealed partial class ObjectiveUIMinigame
{
    private const float Height = 136;
    private const float LargestPicture = 108;
    private const float LargestNumber = 84;

    private UiNode tick = null!;
    private ParticleSystem sparks = null!;

    public static ObjectiveUIMinigame Build(Node tray, float width)
    {
        var inset = new UiNode("objective", tray) { Size = new(width, Height) };
        inset.Add(new Image(Art.Find("interface/panels/inset")));
        var row = new UiNode("row", inset).Stretch(6);
        row.Add(new HorizontalGroup { Spacing = width / 16, Alignment = new(0.5f) });

        // Narrow counters shrink their content: a width of 200 gives a picture of 100 and a number
        // of size 58, and from 216 on the picture stays at 108.
        var picture = new UiNode("picture", row) { Size = new(Math.Min(LargestPicture, width * 0.5f)) };
        var counter = new UiNode("counter", row).Add(new Label
        {
            Style = LevelLook.Counter with { Size = Math.Min(LargestNumber, width * 0.24f + 10) },
            Wraps = false,
        });
        return inset.Add(new ObjectiveUIMinigame
        {
            Picture = picture.Add(new Image { KeepsAspect = true }),
            Counter = counter,
            tick = BuildTick(picture),
            sparks = Sparkles.Build(picture, 16),
        });
    }

    private static UiNode BuildTick(Node picture)
    {
        var tick = LevelLook.PlaceBadge(picture, ButtonColor.Green, 86, 80, 0);
        Icon.AddTo(tick, "check", inset: 9);
        return tick;
    }

    /// <summary>The number gives way to a tick.</summary>
    public void ShowCompleted()
    {
        Counter.Node.Active = false;
        tick.ScaleTo(1.2f, 0.45f).SetEase(Ease.OutBack);
        sparks.Play();
    }
}
